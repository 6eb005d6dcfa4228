import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { SlideUp } from './SlideUp';
import { SlideUpHeader } from './SlideUpHeader';

interface SheetNoticeProps {
  title?: string;
  onClose?: () => void;
  children: ReactNode;
}

const content = { height: 240 };

/** A sheet that shows a message or a loader in the place of its content. */
export const SheetNotice = ({ title = '', onClose, children }: SheetNoticeProps) => {
  const { t } = useTranslation();
  return (
    <SlideUp onBackdropPress={onClose}>
      <SlideUpHeader buttonLabel={t('common:done')} onPressHeaderButton={onClose} title={title} />
      <View style={content}>{children}</View>
    </SlideUp>
  );
};
