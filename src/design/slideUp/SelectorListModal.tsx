import type { ReactNode } from 'react';
import { SelectorList, type SelectorListProps } from './SelectorList';
import { SlideUp } from './SlideUp';
import { SlideUpModal } from './SlideUpModal';

interface SelectorListModalProps extends Omit<SelectorListProps, 'padding'> {
  isVisible: boolean;
  /** Called with false to close. */
  visibilitySetter: (isVisible: boolean) => void;
  /** Above the list, as a rule a `SlideUpHeader`. */
  children?: ReactNode;
}

/** Picks one item of a list. The owner closes the sheet after a choice. */
export const SelectorListModal = ({
  isVisible,
  visibilitySetter,
  children,
  ...list
}: SelectorListModalProps) => {
  const close = () => visibilitySetter(false);
  return (
    <SlideUpModal isVisible={isVisible} onCancel={close}>
      <SlideUp onBackdropPress={close}>
        {children}
        <SelectorList {...list} padding={[0, 16]} />
      </SlideUp>
    </SlideUpModal>
  );
};
