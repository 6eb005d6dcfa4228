import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { SelectorListProps } from '../../../design/slideUp/SelectorList';
import { SelectorListModal } from '../../../design/slideUp/SelectorListModal';
import { SlideUpHeader } from '../../../design/slideUp/SlideUpHeader';

export interface GraphPickerHandle {
  open(): void;
  close(): void;
}

interface GraphPickerProps extends Omit<SelectorListProps, 'padding'> {
  ref?: Ref<GraphPickerHandle>;
  onOpen?: () => void;
  /** Between the header and the list. */
  children?: ReactNode;
}

/** The sheet of both pickers. A choice closes it. */
export const GraphPicker = ({ ref, onOpen, onSelectItem, children, ...list }: GraphPickerProps) => {
  const { t } = useTranslation();
  const [isVisible, setVisible] = useState(false);
  const close = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    open: () => {
      onOpen?.();
      setVisible(true);
    },
    close,
  }));
  return (
    <SelectorListModal
      {...list}
      isVisible={isVisible}
      onSelectItem={item => {
        onSelectItem(item);
        close();
      }}
      visibilitySetter={setVisible}
    >
      <SlideUpHeader
        buttonLabel={t('common:close')}
        onPressHeaderButton={close}
        title={t('graphs:data_series')}
      />
      {children}
    </SelectorListModal>
  );
};
