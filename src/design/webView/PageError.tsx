import { useTranslation } from 'react-i18next';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { EmptyState } from '../messages/EmptyState';

interface PageErrorProps {
  style?: StyleProp<ViewStyle>;
  onReload: () => void;
}

/** Stands in the place of a page that did not load. */
export const PageError = ({ style, onReload }: PageErrorProps) => {
  const { t } = useTranslation();
  return (
    <View style={style}>
      <EmptyState
        ctaLabel={t('common:reload')}
        fullScreen={false}
        onCTAPress={onReload}
        title={t('common:error_message')}
      />
    </View>
  );
};
