import { memo } from 'react';
import type { ULX } from '../../core/types';
import { MUTUAL_FUND_TABLES, OverviewMF } from './overview/OverviewMF';
import { useTableProviders } from './overview/useTableProviders';
import { useOverviewSubscription } from './sliceOwnership';

const KEYS = Object.values(MUTUAL_FUND_TABLES).flatMap(({ Keys }) => Keys);

/** Below the header of a mutual fund. */
export const SecurityAnalysisMutualFund = memo(({ ULX }: { ULX: ULX }) => {
  const providers = useTableProviders(MUTUAL_FUND_TABLES, ULX);
  useOverviewSubscription(ULX, KEYS);
  return <OverviewMF providers={providers} />;
});
SecurityAnalysisMutualFund.displayName = 'SecurityAnalysisMutualFund';
