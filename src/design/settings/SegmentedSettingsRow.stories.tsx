import { action } from '../../catalogue/actionLog';
import { defineStory, NUMBER, TEXT } from '../../catalogue/stories';
import { DENOMINATION_ITEMS } from '../../features/detail-view/settings/denominations';
import { SegmentedSettingsRow } from './SegmentedSettingsRow';

interface SegmentedRowArgs {
  label: string;
  segmentedSelectedIndex: number;
}

export default defineStory({
  title: 'Settings',
  name: 'Segmented Settings Row',
  component: (row: SegmentedRowArgs) => (
    <SegmentedSettingsRow
      {...row}
      data={DENOMINATION_ITEMS}
      onSegmentedPress={action('Segmented pressed')}
    />
  ),
  args: { label: 'Denomination', segmentedSelectedIndex: 0 },
  argTypes: { label: TEXT, segmentedSelectedIndex: NUMBER },
});
