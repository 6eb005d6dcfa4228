import { defineStory, enumArgType, ICON, SIZE } from '../../catalogue/stories';
import { Padding } from '../tokens/tokens';
import { Icon, type IconProps } from './Icon';

export default defineStory({
  title: 'Base',
  name: 'Icon',
  component: (props: Pick<IconProps, 'icon' | 'size' | 'padding'>) => (
    <Icon {...props} textTheme="Primary" />
  ),
  args: { icon: 'faSolidBars', size: 'XXXL', padding: 'None' },
  argTypes: { icon: ICON, size: SIZE, padding: enumArgType(Padding) },
});
