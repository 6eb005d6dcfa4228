import { useTranslation } from 'react-i18next';
import { EmptyState } from './EmptyState';

interface LoadErrorProps {
  onReload: () => void;
  /** Where more is known than that something went wrong. */
  title?: string;
}

/** Stands in the place of what did not load, and lets the user try again. */
export const LoadError = ({ onReload, title }: LoadErrorProps) => {
  const { t } = useTranslation();
  return (
    <EmptyState
      ctaLabel={t('common:reload')}
      fullScreen={false}
      onCTAPress={onReload}
      title={title ?? t('common:error_message')}
    />
  );
};
