import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { ErrorBoundary } from '../messages/ErrorBoundary';
import { LoadError } from '../messages/LoadError';
import { ModalSheet, type ModalSheetProps } from '../overlay/ModalSheet';
import { KeyboardAvoidedContext } from './Container';
import { SheetNotice } from './SheetNotice';

interface SlideUpModalProps {
  isVisible: boolean;
  /** A press on the backdrop, a swipe down, the back button. */
  onCancel?: () => void;
  /** Wins over the settings of this sheet. */
  modalConfig?: Partial<ModalSheetProps>;
  /** As a rule a `SlideUp`. */
  children?: ReactNode;
}

const frame: ViewStyle = { margin: 0, justifyContent: 'flex-end' };

/**
 * Holds a sheet that belongs to the current screen, which shows and hides it. To pick from a list
 * there is `SelectorListModal`, to search `InputSlideUp`.
 */
export const SlideUpModal = ({ isVisible, onCancel, modalConfig, children }: SlideUpModalProps) => (
  <ModalSheet
    animation="slide"
    isVisible={isVisible}
    onBackButtonPress={onCancel}
    onBackdropPress={onCancel}
    onSwipeComplete={onCancel}
    style={frame}
    swipeDirection="down"
    {...modalConfig}
  >
    <KeyboardAvoidedContext value={modalConfig?.avoidKeyboard ?? true}>
      <ErrorBoundary
        renderError={retry => (
          <SheetNotice onClose={onCancel}>
            <LoadError onReload={retry} />
          </SheetNotice>
        )}
      >
        {children}
      </ErrorBoundary>
    </KeyboardAvoidedContext>
  </ModalSheet>
);
