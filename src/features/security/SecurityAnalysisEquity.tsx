import { memo } from 'react';
import { NewsType } from '../../core/model/appTypes';
import { Category, EquityTabRoute } from '../../core/model/category';
import { UIAnalystPriceTargetTableView } from '../overview-tables';
import { type CategoryPageProps, CategoryTabs } from './CategoryTabs';
import { SecurityEstimatesTab } from './estimates/SecurityEstimatesTab';
import { SecurityGraphsTab } from './graphs/SecurityGraphsTab';
import { SecurityNewsTab } from './news/SecurityNewsTab';
import { EQUITY_TABLES, OverviewEquity } from './overview/OverviewEquity';
import { totalReturnPerformanceKeys } from './overview/returns/totalReturns';
import { useTableProviders } from './overview/useTableProviders';
import { AnalystRatingKeys } from './priceTarget/analystRatings';
import { SecurityPriceTargetTab } from './priceTarget/SecurityPriceTargetTab';
import { useOverviewSubscription } from './sliceOwnership';
import { EQUITY_TABS } from './tabLists';

/** One request serves the overview and the price target tab. */
const KEYS = [
  ...Object.values(EQUITY_TABLES).flatMap(({ Keys }) => Keys),
  ...totalReturnPerformanceKeys,
  ...AnalystRatingKeys,
  ...UIAnalystPriceTargetTableView.Keys,
];

const NEWS = [NewsType.news, NewsType.rssNews];
const TRANSCRIPTS = [NewsType.transcript];
const PRESS_RELEASES = [NewsType.pressRelease];

/** Below the header of a share. */
export const SecurityAnalysisEquity = memo(({ ULX, initialTab }: CategoryPageProps) => {
  const providers = useTableProviders(EQUITY_TABLES, ULX);
  useOverviewSubscription(ULX, KEYS);

  const renderScene = (key: string) => {
    switch (key) {
      case EquityTabRoute.OVERVIEW:
        return <OverviewEquity ULX={ULX} providers={providers} />;
      case EquityTabRoute.ESTIMATES:
        return <SecurityEstimatesTab ULX={ULX} />;
      case EquityTabRoute.PRICE_TARGET:
        return <SecurityPriceTargetTab ULX={ULX} />;
      case EquityTabRoute.GRAPHS:
        return <SecurityGraphsTab ULX={ULX} category={Category.EQUITY} />;
      case EquityTabRoute.NEWS:
        return <SecurityNewsTab ULX={ULX} newsTypes={NEWS} />;
      case EquityTabRoute.TRANSCRIPTS:
        return <SecurityNewsTab ULX={ULX} newsTypes={TRANSCRIPTS} />;
      case EquityTabRoute.PRESS_RELEASES:
        return <SecurityNewsTab ULX={ULX} newsTypes={PRESS_RELEASES} />;
      default:
        return null;
    }
  };
  return <CategoryTabs initialTab={initialTab} renderScene={renderScene} tabs={EQUITY_TABS} />;
});
SecurityAnalysisEquity.displayName = 'SecurityAnalysisEquity';
