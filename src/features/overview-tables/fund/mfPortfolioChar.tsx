import { memo, useMemo } from 'react';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { MutualfundMetaKeysEnum as Fund } from '../../../data/keys/MutualfundMetaKeysEnum';
import { JoinedStringsDataKey } from '../../../data/registry/JoinedStringsDataKey';
import { useCellValue } from '../cells/useCellValue';
import { createCustomTableView } from '../createTableView';
import {
  type CellLook,
  DECIMAL,
  FULL_AMOUNT,
  type Label,
  labelRow,
  MULTIPLE,
  PERCENT,
  ROW_RULE,
  TEXT,
} from '../layoutBuilders';
import { OverviewDataProvider } from '../OverviewDataProvider';
import { OverviewTable, type TableTemplateProps } from '../table/OverviewTable';

export const MFPortfolioCharKeys = [
  JoinedStringsDataKey.MUTUAL_FUND_ASSET_GEO_TYPE,
  Fund.MF_AVG_QUALITY,
  Fund.MF_AVG_COUPON,
  Fund.MF_YTM,
  Fund.MF_EFF_MATURITY,
  Fund.MF_PE,
  Fund.MF_PB,
  Fund.MF_PS,
  Fund.MF_PC,
  Fund.MF_EPS_5Y,
  Fund.MF_SALES_CAGR_5Y,
  Fund.MF_ROA_AVG_3Y,
  Fund.MF_ROE_AVG_3Y,
  Fund.MF_MKTCAP_WAVG,
  Fund.MF_EBIT_INT,
];

const ROWS: readonly [label: Label, key: string, look: CellLook][] = [
  ['mf_asst_geo', JoinedStringsDataKey.MUTUAL_FUND_ASSET_GEO_TYPE, TEXT],
  ['mf_market_cap_size', Fund.MF_MKTCAP_WAVG, FULL_AMOUNT],
  ['mf_debt_rating_avg', Fund.MF_AVG_QUALITY, TEXT],
  ['mf_coupon_avg', Fund.MF_AVG_COUPON, DECIMAL],
  ['mf_ytm_avg', Fund.MF_YTM, PERCENT],
  ['mf_effective_maturity', Fund.MF_EFF_MATURITY, DECIMAL],
  ['mf_price_earnings', Fund.MF_PE, MULTIPLE],
  ['mf_price_book', Fund.MF_PB, MULTIPLE],
  ['mf_price_sale', Fund.MF_PS, MULTIPLE],
  ['mf_price_cash', Fund.MF_PC, MULTIPLE],
  ['mf_ebit_interest_exp', Fund.MF_EBIT_INT, MULTIPLE],
  ['mf_eps_5y_cagr', Fund.MF_EPS_5Y, DECIMAL],
  ['mf_sales_5y_cagr', Fund.MF_SALES_CAGR_5Y, PERCENT],
  ['mf_roa_3y_avg', Fund.MF_ROA_AVG_3Y, PERCENT],
  ['mf_roe_3y_avg', Fund.MF_ROE_AVG_3Y, PERCENT],
];

const TABLE_TEMPLATE_MF_PORTFOLIO_CHAR = {
  /** The rows of these keys, each with a rule below it. */
  layout: (keys: readonly string[]) =>
    ROWS.filter(([, key]) => keys.includes(key)).flatMap(row => [labelRow(...row), ROW_RULE]),
};

/** No cell's data id: the table itself observes it. Its value lists the keys that have a row. */
const KEYS_WITH_VALUES = 'keysWithValues';

class MFPortfolioCharDataProvider extends OverviewDataProvider {
  protected getCellValue(row: UlmDataRow | undefined, dataId: string) {
    return dataId === KEYS_WITH_VALUES
      ? MFPortfolioCharKeys.filter(key => row?.[key]?.value).join()
      : super.getCellValue(row, dataId);
  }
}

/** A bond fund and an equity fund have different rows: only those for which there is a value. */
const MFPortfolioChar = ({
  title,
  dataProvider,
}: Pick<TableTemplateProps, 'title' | 'dataProvider'>) => {
  const keys = String(useCellValue(dataProvider, KEYS_WITH_VALUES));
  const layout = useMemo(
    () => ({ vBlocks: TABLE_TEMPLATE_MF_PORTFOLIO_CHAR.layout(keys.split(',')) }),
    [keys],
  );
  return <OverviewTable dataProvider={dataProvider} layout={layout} title={title} />;
};

export const UIMFPortfolioCharTableView = createCustomTableView({
  Template: memo(MFPortfolioChar),
  keys: MFPortfolioCharKeys,
  createProvider: data =>
    new MFPortfolioCharDataProvider(data, [...MFPortfolioCharKeys, KEYS_WITH_VALUES]),
});
