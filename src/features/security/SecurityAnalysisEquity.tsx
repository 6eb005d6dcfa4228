import { memo } from 'react';
import type { ULX } from '../../core/types';
import { EQUITY_TABLES, OverviewEquity } from './overview/OverviewEquity';
import { useTableProviders } from './overview/useTableProviders';
import { useOverviewSubscription } from './sliceOwnership';

const KEYS = Object.values(EQUITY_TABLES).flatMap(({ Keys }) => Keys);

/** Below the header of a share. */
export const SecurityAnalysisEquity = memo(({ ULX }: { ULX: ULX }) => {
  const providers = useTableProviders(EQUITY_TABLES, ULX);
  useOverviewSubscription(ULX, KEYS);
  return <OverviewEquity providers={providers} />;
});
SecurityAnalysisEquity.displayName = 'SecurityAnalysisEquity';
