import { action } from '../../catalogue/actionLog';
import { defineStory, selectOf, TEXT } from '../../catalogue/stories';
import { Flex } from '../layout/Flex';
import { BlankMessage, type BlankMessageProps } from './BlankMessage';

export default defineStory({
  title: 'BlankMessage',
  name: 'BlankMessage',
  component: (props: Omit<BlankMessageProps, 'flex' | 'onPressCTA'>) => (
    <Flex flex={1} padding={12} width="Fill">
      <BlankMessage {...props} onPressCTA={action('clicked')} />
    </Flex>
  ),
  args: {
    title: 'No data available',
    subtitle: 'Please try again later',
    ctaLabel: 'Try again',
    iconName: 'faSolidTriangleExclamation',
  },
  argTypes: {
    title: TEXT,
    subtitle: TEXT,
    ctaLabel: TEXT,
    iconName: selectOf(['faSolidTriangleExclamation', 'faSolidCircleExclamation']),
  },
});
