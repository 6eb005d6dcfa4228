import { useTranslation } from 'react-i18next';
import { EmptyState } from './EmptyState';

/** Stands in the place of what did not load, and lets the user try again. */
export const LoadError = ({ onReload }: { onReload: () => void }) => {
  const { t } = useTranslation();
  return (
    <EmptyState
      ctaLabel={t('common:reload')}
      fullScreen={false}
      onCTAPress={onReload}
      title={t('common:error_message')}
    />
  );
};
