/*
 * Lays out the overview of an ETF as one scrolling column, and opens the snapshot of a holding
 * that is pressed. ETF_TABLES names the table views; a caller turns that map into data providers,
 * as the tests do with useTableProviders, and the table cards take theirs by name. The price graph
 * is handed to OverviewStack apart from the cards, which stand behind its load gate until the page
 * has an overview row.
 */
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { ULX } from '../../../core/model/types';
import { popAndNavigateToSnapshot } from '../../../core/navigation/navigator';
import {
  type KnownHolding,
  UIDividendsTableView,
  UIETFClassificationTableView,
  UIETFFeesAndExpensesTableView,
  UIETFFundFlowTableView,
  UIETFInformationTableView,
  UIETFKeyStatsTableView,
  UIETFProfileTableView,
  UIETFTop10TableView,
  UIW52RangeTableView,
} from '../../overview-tables';
import { GraphSection } from './GraphSection';
import { OverviewStack } from './OverviewStack';
import { YearRangeTable } from './range/YearRangeTable';
import { PerformanceBarChartComponent } from './returns/PerformanceBarChart';
import type { TableProviders } from './useTableProviders';

/** In the order in which their keys are requested. */
export const ETF_TABLES = {
  keyStats: UIETFKeyStatsTableView,
  dividends: UIDividendsTableView,
  classification: UIETFClassificationTableView,
  information: UIETFInformationTableView,
  profile: UIETFProfileTableView,
  top10: UIETFTop10TableView,
  fees: UIETFFeesAndExpensesTableView,
  fundFlows: UIETFFundFlowTableView,
  w52Range: UIW52RangeTableView,
};

interface OverviewETFProps {
  ULX: ULX;
  /**
   * Keyed by the names in ETF_TABLES. An entry there draws nothing by itself: a new table also
   * needs a card below.
   */
  providers: TableProviders<typeof ETF_TABLES>;
}

/**
 * Stands outside the component, so the top 10 table gets the same function at each drawing. A null
 * name or ticker becomes undefined, while an empty string passes through unchanged.
 */
const openHolding = ({ ULX, ticker, tickerName }: KnownHolding) =>
  popAndNavigateToSnapshot({
    tickerULX: ULX,
    name: tickerName ?? undefined,
    value: ticker ?? undefined,
  });

/**
 * The memo compares props shallowly, so it spares a drawing only while the caller hands in the
 * same `providers` object.
 */
export const OverviewETF = memo(({ ULX, providers }: OverviewETFProps) => {
  const { t } = useTranslation();
  // The cards' order is set here, apart from that of the requests: `information` is fourth in
  // ETF_TABLES and last on screen.
  return (
    <OverviewStack graph={<GraphSection ULX={ULX} title={t('overviewPage:price')} />}>
      <UIETFKeyStatsTableView.Template
        dataProvider={providers.keyStats}
        title={t('overviewPage:key_stats')}
      />
      <YearRangeTable dataProvider={providers.w52Range} />
      <UIDividendsTableView.Template
        dataProvider={providers.dividends}
        title={t('overviewPage:dividends')}
      />
      <PerformanceBarChartComponent />
      <UIETFFundFlowTableView.Template
        dataProvider={providers.fundFlows}
        title={t('overviewPage:fund_flows')}
      />
      <UIETFProfileTableView.Template
        dataProvider={providers.profile}
        title={t('overviewPage:fund_profile')}
      />
      <UIETFClassificationTableView.Template
        dataProvider={providers.classification}
        title={t('overviewPage:classification')}
      />
      <UIETFFeesAndExpensesTableView.Template
        dataProvider={providers.fees}
        title={t('overviewPage:etf_fees_and_expenses')}
      />
      <UIETFTop10TableView.Template
        dataProvider={providers.top10}
        onBlockPress={openHolding}
        title={t('overviewPage:top_10_ETF_by_weight')}
      />
      <UIETFInformationTableView.Template
        dataProvider={providers.information}
        title={t('overviewPage:etf_info')}
      />
    </OverviewStack>
  );
});
OverviewETF.displayName = 'OverviewETF';
