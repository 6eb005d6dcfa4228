import { createContext, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ToastMessage } from '../../core/store/appSlice';
import { useKeyboard } from '../hooks/useKeyboard';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import type { PopupHandle } from '../overlay/Popup';
import { ToastPopup } from './ToastPopup';

interface ToastHostProps {
  toast?: ToastMessage;
  onHide: () => void;
  children?: ReactNode;
}

interface Outlet {
  popup?: ReactNode;
  /** Takes the toasts that come from now on, until the returned function is called. */
  claim?: () => () => void;
}

const OutletContext = createContext<Outlet>({});

const ShownToast = ({ toast, onHide }: { toast: ToastMessage; onHide: () => void }) => {
  const popup = useRef<PopupHandle>(null);
  useEffect(() => popup.current?.show(), [toast]);
  return <ToastPopup ref={popup} message={toast.message} onHide={onHide} theme={toast.theme} />;
};

/** Shows the app's toast over its screens, or in a `ToastOutlet` while there is one. */
export const ToastHost = ({ toast, onHide, children }: ToastHostProps) => {
  const [claimed, setClaimed] = useState<{ toastBefore?: ToastMessage }>();
  const claim = useSteadyCallback(() => {
    setClaimed({ toastBefore: toast });
    return () => setClaimed(undefined);
  });
  const popup = toast && <ShownToast onHide={onHide} toast={toast} />;
  const isInOutlet = !!claimed && claimed.toastBefore !== toast;
  return (
    <OutletContext value={{ popup: isInOutlet && popup, claim }}>
      {children}
      {!isInOutlet && popup}
    </OutletContext>
  );
};

/** For a modal sheet that stays open while its work may fail: it would cover the toast. */
export const ToastOutlet = () => {
  const { popup, claim } = useContext(OutletContext);
  const { keyboardHeight } = useKeyboard();
  const { bottom: inset } = useSafeAreaInsets();
  useEffect(() => claim?.(), [claim]);
  // The toast keeps clear of the system's area by itself.
  const bottom = Math.max(keyboardHeight - inset, 0);
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { bottom }]}>
      {popup}
    </View>
  );
};
