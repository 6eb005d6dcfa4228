/*
 * Lays out the overview of an equity: the price graph, then cards for figures, the 52-week range,
 * returns and the company itself. EQUITY_TABLES serves twice, as the list from which a caller
 * makes the data providers and as the source of the type of `providers`, so both sides agree on
 * the names. The return bars take no provider from here, and the range card combines its provider
 * with a drawing that reads the overview row.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { ULX } from '../../../core/model/types';
import {
  UICapitalStructureTableView,
  UICompanyProfileTableView,
  UIDividendsTableView,
  UIKeyFinancialsAndGrowthTableView,
  UIKeyStatsTableView,
  UIUpcomingEarningsTableView,
  UIValuationMetricsTableView,
  UIW52RangeTableView,
} from '../../overview-tables';
import { GraphSection } from './GraphSection';
import { OverviewStack } from './OverviewStack';
import { YearRangeTable } from './range/YearRangeTable';
import { PerformanceBarChartComponent } from './returns/PerformanceBarChart';
import type { TableProviders } from './useTableProviders';

/** In the order in which their keys are requested. */
export const EQUITY_TABLES = {
  keyStats: UIKeyStatsTableView,
  keyFinancials: UIKeyFinancialsAndGrowthTableView,
  capitalStructure: UICapitalStructureTableView,
  dividends: UIDividendsTableView,
  companyProfile: UICompanyProfileTableView,
  upcomingEarnings: UIUpcomingEarningsTableView,
  valuationMetrics: UIValuationMetricsTableView,
  w52Range: UIW52RangeTableView,
};

interface OverviewEquityProps {
  ULX: ULX;
  /**
   * Renaming an entry of EQUITY_TABLES changes this type too, so the cards below must follow.
   */
  providers: TableProviders<typeof EQUITY_TABLES>;
}

/**
 * Drawn again when ULX or the `providers` object changes, or when the translation hook asks for
 * it; a new object with the same content counts as a change.
 */
export const OverviewEquity = memo(({ ULX, providers }: OverviewEquityProps) => {
  const { t } = useTranslation();
  // Moving a card here leaves the requests alone: `valuationMetrics` is seventh in EQUITY_TABLES
  // but the fifth card below the graph.
  return (
    <OverviewStack graph={<GraphSection ULX={ULX} title={t('overviewPage:price')} />}>
      <UIKeyStatsTableView.Template
        dataProvider={providers.keyStats}
        title={t('overviewPage:key_stats')}
      />
      <YearRangeTable dataProvider={providers.w52Range} />
      <UIDividendsTableView.Template
        dataProvider={providers.dividends}
        title={t('overviewPage:dividends')}
      />
      <PerformanceBarChartComponent />
      <UIValuationMetricsTableView.Template
        dataProvider={providers.valuationMetrics}
        title={t('overviewPage:valuation_metrics')}
      />
      <UICompanyProfileTableView.Template
        dataProvider={providers.companyProfile}
        title={t('overviewPage:company_profile')}
      />
      <UIKeyFinancialsAndGrowthTableView.Template
        dataProvider={providers.keyFinancials}
        title={t('overviewPage:key_financials_growth')}
      />
      <UICapitalStructureTableView.Template
        dataProvider={providers.capitalStructure}
        title={t('overviewPage:capital_structure')}
      />
      <UIUpcomingEarningsTableView.Template
        dataProvider={providers.upcomingEarnings}
        title={t('overviewPage:upcoming_earnings')}
      />
    </OverviewStack>
  );
});
OverviewEquity.displayName = 'OverviewEquity';
