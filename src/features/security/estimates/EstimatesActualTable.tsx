import { useTranslation } from 'react-i18next';
import type { ULX } from '../../../core/model/types';
import { UIModuleLoader } from '../../../design/loaders/UIModuleLoader';
import { BlankMessage } from '../../../design/messages/BlankMessage';
import { LoadError } from '../../../design/messages/LoadError';
import { isRefusal } from '../../../fetching/nextTry';
import { EstimatesGroups } from './EstimatesGroups';
import { useEstimatesActualTable } from './useEstimatesActualTable';

/** Analysts' estimates against the reported figures, by fiscal year. */
export const EstimatesActualTable = ({ ULX }: { ULX: ULX }) => {
  const { t } = useTranslation();
  const { isLoading, data, error, reload } = useEstimatesActualTable(ULX);
  if (isLoading) return <UIModuleLoader loading />;
  if (error && !data) return <LoadError isRefused={isRefusal(error)} onReload={reload} />;
  if (data) return <EstimatesGroups groups={data} />;
  return (
    <BlankMessage
      subtitle={t('securityAnalysis:no_data_subtitle')}
      title={t('securityAnalysis:no_data_title')}
    />
  );
};
