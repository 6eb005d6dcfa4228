import { defineStory, ICON, TEXT } from '../../catalogue/stories';
import { ToastTheme } from '../../core/store/appSlice';
import { Flex } from '../layout/Flex';
import { Toast, type ToastProps } from './Toast';

export default defineStory({
  title: 'Base',
  name: 'Toast',
  component: (props: Pick<ToastProps, 'icon' | 'message'>) =>
    Object.values(ToastTheme).map(theme => (
      <Flex key={theme} alignItems="stretch" padding={[8, 16]} width="Fill">
        <Toast {...props} theme={theme} />
      </Flex>
    )),
  args: { icon: 'faSolidCircleUser', message: 'Lorem ipsum dolor sit amet' },
  argTypes: { icon: ICON, message: TEXT },
});
