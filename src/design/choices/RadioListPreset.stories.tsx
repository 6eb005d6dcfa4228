import { WORK_PLACES } from '../../auth/onboarding/workPlaces';
import { action } from '../../catalogue/actionLog';
import { defineStory } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { RadioList } from './RadioList';

const RadioListPreset = () => (
  <Flex alignItems="stretch" flex={1} width="Fill">
    <RadioList
      data={WORK_PLACES}
      onCancel={action('onCancel')}
      onSelect={action('onSelect')}
      selected="individual"
    />
  </Flex>
);

export default defineStory({
  title: 'SlideUp',
  name: 'Radio List preset',
  component: RadioListPreset,
});
