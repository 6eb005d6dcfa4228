import { memo } from 'react';
import { Category, ETFTabRoute } from '../../core/model/category';
import { type CategoryPageProps, CategoryTabs } from './CategoryTabs';
import { SecurityGraphsTab } from './graphs/SecurityGraphsTab';
import { ETF_TABLES, OverviewETF } from './overview/OverviewETF';
import { totalReturnPerformanceKeys } from './overview/returns/totalReturns';
import { useTableProviders } from './overview/useTableProviders';
import { useOverviewSubscription } from './sliceOwnership';
import { ETF_TABS } from './tabLists';

const KEYS = [
  ...Object.values(ETF_TABLES).flatMap(({ Keys }) => Keys),
  ...totalReturnPerformanceKeys,
];

/** Below the header of an ETF that is traded in the United States. */
export const SecurityAnalysisETF = memo(({ ULX, initialTab }: CategoryPageProps) => {
  const providers = useTableProviders(ETF_TABLES, ULX);
  useOverviewSubscription(ULX, KEYS);

  const renderScene = (key: string) =>
    key === ETFTabRoute.OVERVIEW ? (
      <OverviewETF ULX={ULX} providers={providers} />
    ) : (
      <SecurityGraphsTab ULX={ULX} category={Category.ETF} />
    );
  return <CategoryTabs initialTab={initialTab} renderScene={renderScene} tabs={ETF_TABS} />;
});
SecurityAnalysisETF.displayName = 'SecurityAnalysisETF';
