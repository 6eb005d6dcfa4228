import type { Ref } from 'react';
import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isTabsVisible } from '../../core/navigation/navigator';
import { ToastTheme } from '../../core/store/appSlice';
import { Popup, type PopupHandle } from '../overlay/Popup';
import { Toast } from './Toast';
import { getToastIcon } from './toastStyles';

interface ToastPopupProps {
  ref?: Ref<PopupHandle>;
  theme?: ToastTheme;
  message?: string;
  /** Called once the toast is fully hidden. */
  onHide?: () => void;
}

const TAB_BAR_SPACE = 45;
const SWIPE_DIRECTIONS = ['left', 'right', 'down'] as const;

const getFrame = (bottomInset: number): ViewStyle => ({
  justifyContent: 'flex-end',
  marginBottom: 0,
  paddingBottom: bottomInset + (isTabsVisible() ? TAB_BAR_SPACE : 0),
});

/** A short message near the bottom edge. The screen around it stays usable. */
export const ToastPopup = ({
  ref,
  theme = ToastTheme.Neutral,
  message,
  onHide,
}: ToastPopupProps) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <Popup
      ref={ref}
      animation="slide"
      coverScreen={false}
      hasBackdrop={false}
      onModalHide={onHide}
      slideDistance={200}
      style={getFrame(bottom)}
      swipeDirection={SWIPE_DIRECTIONS}
      swipeThreshold={50}
    >
      <Toast icon={getToastIcon(theme)} message={message} theme={theme} />
    </Popup>
  );
};
