import { useTranslation } from 'react-i18next';
import { EmptyState } from './EmptyState';

interface LoadErrorProps {
  onReload: () => void;
  /** The service will not give it, however often it is asked. */
  isRefused?: boolean;
}

/** Stands in the place of what did not load, and lets the user try again. */
export const LoadError = ({ onReload, isRefused = false }: LoadErrorProps) => {
  const { t } = useTranslation();
  return (
    <EmptyState
      ctaLabel={t('common:reload')}
      fullScreen={false}
      onCTAPress={onReload}
      title={isRefused ? t('errors:not_available') : t('common:error_message')}
    />
  );
};
