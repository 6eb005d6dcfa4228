import { useRef } from 'react';
import { defineStory, enumArgType, TEXT } from '../../catalogue/stories';
import { ToastTheme } from '../../core/store/appSlice';
import { Button } from '../button/Button';
import type { PopupHandle } from '../overlay/Popup';
import { ToastPopup } from './ToastPopup';

interface ToastArgs {
  theme: ToastTheme;
  message: string;
}

const ToastPopupStory = (toast: ToastArgs) => {
  const popup = useRef<PopupHandle>(null);
  return (
    <>
      <Button onPress={() => popup.current?.show()} size="large" theme="primary">
        Show Toast
      </Button>
      <ToastPopup ref={popup} {...toast} />
    </>
  );
};

export default defineStory({
  title: 'Toast',
  name: 'Popup',
  component: ToastPopupStory,
  args: { theme: ToastTheme.Neutral, message: 'Lorem ipsum dolor sit amet' },
  argTypes: { theme: enumArgType(ToastTheme), message: TEXT },
});
