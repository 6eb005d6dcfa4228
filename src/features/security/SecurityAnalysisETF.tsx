import { memo } from 'react';
import type { ULX } from '../../core/types';
import { ETF_TABLES, OverviewETF } from './overview/OverviewETF';
import { useTableProviders } from './overview/useTableProviders';
import { useOverviewSubscription } from './sliceOwnership';

const KEYS = Object.values(ETF_TABLES).flatMap(({ Keys }) => Keys);

/** Below the header of an ETF that is traded in the United States. */
export const SecurityAnalysisETF = memo(({ ULX }: { ULX: ULX }) => {
  const providers = useTableProviders(ETF_TABLES, ULX);
  useOverviewSubscription(ULX, KEYS);
  return <OverviewETF providers={providers} />;
});
SecurityAnalysisETF.displayName = 'SecurityAnalysisETF';
