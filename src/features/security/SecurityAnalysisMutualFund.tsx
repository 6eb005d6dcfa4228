import { memo } from 'react';
import { Category, MFTabRoute } from '../../core/model/category';
import { type CategoryPageProps, CategoryTabs } from './CategoryTabs';
import { SecurityGraphsTab } from './graphs/SecurityGraphsTab';
import { MUTUAL_FUND_TABLES, OverviewMF } from './overview/OverviewMF';
import { totalReturnPerformanceKeys } from './overview/returns/totalReturns';
import { useTableProviders } from './overview/useTableProviders';
import { useOverviewSubscription } from './sliceOwnership';
import { MUTUAL_TABS } from './tabLists';

const { fees, keyStats, portfolio, w52Range, profile, classification } = MUTUAL_FUND_TABLES;
const KEYS = [
  ...[fees, keyStats, portfolio, w52Range].flatMap(({ Keys }) => Keys),
  ...totalReturnPerformanceKeys,
  ...[profile, classification].flatMap(({ Keys }) => Keys),
];

/** Below the header of a mutual fund. */
export const SecurityAnalysisMutualFund = memo(({ ULX, initialTab }: CategoryPageProps) => {
  const providers = useTableProviders(MUTUAL_FUND_TABLES, ULX);
  useOverviewSubscription(ULX, KEYS);

  const renderScene = (key: string) =>
    key === MFTabRoute.OVERVIEW ? (
      <OverviewMF ULX={ULX} providers={providers} />
    ) : (
      <SecurityGraphsTab ULX={ULX} category={Category.MUTUAL_FUNDS} />
    );
  return <CategoryTabs initialTab={initialTab} renderScene={renderScene} tabs={MUTUAL_TABS} />;
});
SecurityAnalysisMutualFund.displayName = 'SecurityAnalysisMutualFund';
