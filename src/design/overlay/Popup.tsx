import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { ModalSheet, type ModalSheetSettings } from './ModalSheet';

/** How long an overlay stays after it was fully shown, in milliseconds. */
export const DEFAULT_POPUP_HIDE_TIMEOUT = 3000;

/** Android draws the overlay smoothly only while it is still empty. */
const CONTENT_DELAY = Platform.OS === 'android' ? 200 : 0;

/** There the content leaves together with the overlay. */
const isBrowser = Platform.OS === 'web';

export interface PopupHandle {
  show: () => void;
  hide: () => void;
}

interface PopupProps extends ModalSheetSettings {
  ref?: Ref<PopupHandle>;
  /** 0 means never. */
  hideTimeout?: number;
  /** The user's dismiss gestures and the time-out do nothing; `hide` still closes. */
  preventDismissal?: boolean;
  onModalHide?: () => void;
  children?: ReactNode;
}

/**
 * An overlay that its owner shows and hides, and that hides itself after a time. `Modal` and
 * `ToastPopup` are made of it; screens take those.
 */
export const Popup = ({
  ref,
  hideTimeout = DEFAULT_POPUP_HIDE_TIMEOUT,
  preventDismissal = false,
  onModalHide,
  children,
  ...settings
}: PopupProps) => {
  const [isVisible, setVisible] = useState(false);
  const [hasContent, setHasContent] = useState(false);
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(
    ref,
    () => ({ show: () => setVisible(true), hide: () => setVisible(false) }),
    [],
  );

  useEffect(() => {
    const timer = setTimeout(() => setHasContent(isVisible), CONTENT_DELAY);
    return () => clearTimeout(timer);
  }, [isVisible]);

  // A timer that outlives the closing would wipe away what is shown next.
  useEffect(() => () => clearTimeout(hideTimer.current), [isVisible]);

  const dismiss = useSteadyCallback(() => {
    if (!preventDismissal) setVisible(false);
  });
  const startHideTimer = () => {
    clearTimeout(hideTimer.current);
    if (hideTimeout !== 0) hideTimer.current = setTimeout(dismiss, hideTimeout);
  };
  return (
    <ModalSheet
      {...settings}
      isVisible={isVisible}
      onBackButtonPress={dismiss}
      onBackdropPress={dismiss}
      onModalHide={onModalHide}
      onModalShow={startHideTimer}
      onSwipeComplete={dismiss}
    >
      {(hasContent || isBrowser) && children}
    </ModalSheet>
  );
};
