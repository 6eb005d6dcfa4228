/*
 * Shows the lowest, average and highest price target as a range graphic within the price target
 * table. The two parts are fed separately: the graphic gets its numbers from the overview view
 * model, while the table reads a provider that is bound to the store as long as the block is
 * mounted. That provider is also given the present row once on mounting.
 */
import { useLayoutEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import type { RootState } from '../../../core/store/rootState';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { EquityReportedEstimateNperTidKeys as Estimate } from '../../../data/keys/EquityReportedEstimateNperKeys';
import { RANGE_HEIGHT } from '../../../design/tokens/layout';
import { UIAnalystPriceTargetTableView } from '../../overview-tables';
import { useOverviewRowSelector } from '../overview/OverviewRowProvider';
import { W52Range } from '../overview/range/W52Range';
import { readNumber, useOverviewViewModel } from '../overview/useOverviewViewModel';
import { useTableProviders } from '../overview/useTableProviders';
import { UIDataPlaceholder } from './UIDataPlaceholder';

/**
 * The low target alone decides whether there is data: if it is absent or 0 the placeholder
 * appears, even when the other two have values. A missing row counts as loading instead.
 */
const getViewModel = (row?: UlmDataRow) => {
  const low = readNumber(row, Estimate.LOW_TARGET_PRICE);
  const high = readNumber(row, Estimate.HIGH_TARGET_PRICE);
  const average = readNumber(row, Estimate.PRICE_TARGET);
  return { isLoading: !row, isData: !!low, data: { low, high, average } };
};

type AnalystPriceTargetRangeProps = { ULX: ULX } & ReturnType<typeof getViewModel>;

/**
 * Must stay one constant object, since the binding effect in useTableProviders depends on it: an
 * object made during render would release and bind the provider again each time.
 */
const TABLES = { priceTarget: UIAnalystPriceTargetTableView };

/** Made by the block and not by the page: it takes no values while its table is not drawn. */
const usePriceTargetProvider = (ULX: ULX) => {
  const { priceTarget } = useTableProviders(TABLES, ULX);
  const store = useStore<RootState>();
  const selectRow = useOverviewRowSelector();
  // A page that has just come back has its row, while the slice waits for a new one.
  useLayoutEffect(() => {
    // Reads the state once and does not subscribe; later rows come through the binding. As a
    // layout effect it runs before the passive effect that binds the provider and before the first
    // paint, so the table need not appear empty.
    const row = selectRow(store.getState());
    if (row) priceTarget.updateData([row]);
  }, [priceTarget, selectRow, store]);
  return priceTarget;
};

const styles = StyleSheet.create({
  graphic: { height: RANGE_HEIGHT, justifyContent: 'center' },
});

export const AnalystPriceTargetRange = ({
  ULX,
  isLoading,
  isData,
  data: { low, high, average },
}: AnalystPriceTargetRangeProps) => {
  const { t } = useTranslation();
  const provider = usePriceTargetProvider(ULX);
  return (
    <UIAnalystPriceTargetTableView.Template
      dataProvider={provider}
      graphicConfig={
        <View style={styles.graphic}>
          {isLoading || isData ? (
            <W52Range current_price={average} high={high} isLoading={isLoading} low={low} />
          ) : (
            <UIDataPlaceholder text={t('overviewPage:no_data')} />
          )}
        </View>
      }
      title={t('overviewPage:avg_price_target')}
    />
  );
};

/** The analysts' average target between their lowest and highest, over its table. */
export const AnalystPriceTargetRangeComponent = ({ ULX }: { ULX: ULX }) => (
  <AnalystPriceTargetRange ULX={ULX} {...useOverviewViewModel(getViewModel)} />
);
