/*
 * Lays out the overview of a mutual fund in the shared column, with the graph outside the load
 * gate and the cards within it. MUTUAL_FUND_TABLES gives the views whose keys a caller requests,
 * and the providers made from it come back under the same names. There is no dividends card here,
 * unlike in the overviews of equities and ETFs.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { ULX } from '../../../core/model/types';
import {
  UIMFClassificationTableView,
  UIMFFeesAndExpensesTableView,
  UIMFKeyStatsTableView,
  UIMFPortfolioCharTableView,
  UIMFProfileTableView,
  UIW52RangeTableView,
} from '../../overview-tables';
import { GraphSection } from './GraphSection';
import { OverviewStack } from './OverviewStack';
import { YearRangeTable } from './range/YearRangeTable';
import { PerformanceBarChartComponent } from './returns/PerformanceBarChart';
import type { TableProviders } from './useTableProviders';

/** In the order in which their keys are requested. */
export const MUTUAL_FUND_TABLES = {
  fees: UIMFFeesAndExpensesTableView,
  keyStats: UIMFKeyStatsTableView,
  portfolio: UIMFPortfolioCharTableView,
  w52Range: UIW52RangeTableView,
  profile: UIMFProfileTableView,
  classification: UIMFClassificationTableView,
};

interface OverviewMFProps {
  ULX: ULX;
  /**
   * One provider for each entry of MUTUAL_FUND_TABLES; the return bars need none.
   */
  providers: TableProviders<typeof MUTUAL_FUND_TABLES>;
}

export const OverviewMF = memo(({ ULX, providers }: OverviewMFProps) => {
  const { t } = useTranslation();
  // The screen has its own order: `fees` leads MUTUAL_FUND_TABLES, yet its card is the sixth below
  // the graph.
  return (
    <OverviewStack graph={<GraphSection ULX={ULX} title={t('overviewPage:price')} />}>
      <UIMFKeyStatsTableView.Template
        dataProvider={providers.keyStats}
        title={t('overviewPage:key_stats')}
      />
      <YearRangeTable dataProvider={providers.w52Range} />
      <PerformanceBarChartComponent />
      <UIMFProfileTableView.Template
        dataProvider={providers.profile}
        title={t('overviewPage:mf_profile_title')}
      />
      <UIMFClassificationTableView.Template
        dataProvider={providers.classification}
        title={t('overviewPage:mf_classification_title')}
      />
      <UIMFFeesAndExpensesTableView.Template
        dataProvider={providers.fees}
        title={t('overviewPage:mf_fees_and_expenses')}
      />
      <UIMFPortfolioCharTableView.Template
        dataProvider={providers.portfolio}
        title={t('overviewPage:mf_portfolio_char')}
      />
    </OverviewStack>
  );
});
// The function inside memo is anonymous, so React's tools would have no name to show without this.
OverviewMF.displayName = 'OverviewMF';
