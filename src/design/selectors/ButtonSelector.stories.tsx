/*
 * Shows a single button in the catalogue, with its size, label and active state open to change.
 */
import { action } from '../../catalogue/actionLog';
import { BOOLEAN, defineStory, SIZE, TEXT } from '../../catalogue/stories';
import { ButtonSelector, type ButtonSelectorProps } from './ButtonSelector';

export default defineStory({
  title: 'Controls',
  name: 'Button Selector',
  // A press only runs the action; `active` stays as the arguments set it.
  component: (props: Pick<ButtonSelectorProps, 'size' | 'label' | 'active'>) => (
    <ButtonSelector {...props} onPress={action('onPress')} />
  ),
  args: { size: 'M', label: 'Lorem', active: false },
  argTypes: { size: SIZE, label: TEXT, active: BOOLEAN },
});
