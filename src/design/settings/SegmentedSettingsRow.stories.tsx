import { action } from '../../catalogue/actionLog';
import { defineStory, NUMBER, TEXT } from '../../catalogue/stories';
import i18n from '../../core/texts';
import { SegmentedSettingsRow } from './SegmentedSettingsRow';

const ITEMS = [i18n.t('detailView:million'), i18n.t('detailView:billion')];

interface SegmentedRowArgs {
  label: string;
  segmentedSelectedIndex: number;
}

export default defineStory({
  title: 'Settings',
  name: 'Segmented Settings Row',
  component: (row: SegmentedRowArgs) => (
    <SegmentedSettingsRow {...row} data={ITEMS} onSegmentedPress={action('Segmented pressed')} />
  ),
  args: { label: 'Denomination', segmentedSelectedIndex: 0 },
  argTypes: { label: TEXT, segmentedSelectedIndex: NUMBER },
});
