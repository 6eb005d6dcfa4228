/*
 * Declares resources that combine several service keys into one value or pick one part out of a
 * richer answer. There are four independent groups: joined texts, market snapshots, fund flow sums
 * and names of the firms behind a mutual fund. Each has a small helper that fixes the handler and
 * its options, and an exported function that lists the keys to build with it. The combining itself
 * is left to the handler named in the loader.
 */
import { MathOperationsType } from '../engine/handlers/aggregates';
import { KeyHandlerType } from '../engine/keyHandlerTypes';
import { getAdjDataKeyItem } from '../engine/keyRequests';
import { createUlmDataKeyResource, type KeyResourceLoader } from '../engine/keyResources';
import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { CommonMetaKeysEnum } from '../keys/CommonMetaKeysEnum';
import { CommonPriceKeysEnum } from '../keys/CommonPriceKeysEnum';
import { EtfMetaKeysEnum } from '../keys/EtfMetaKeysEnum';
import { MutualfundMetaKeysEnum } from '../keys/MutualfundMetaKeysEnum';
import { EtfFundFlowsDataKey } from './EtfFundFlowsDataKey';
import { JoinedStringsDataKey } from './JoinedStringsDataKey';
import { MarketDataKey } from './MarketDataKey';
import { StringDataKey } from './StringDataKey';

/**
 * The separator travels in the options and the parts in `data`, so each joined text can have its
 * own separator without a handler of its own.
 */
const joined = (key: string, separator: string, data: readonly string[]) =>
  createUlmDataKeyResource({
    key,
    loader: { handlerType: KeyHandlerType.JOIN_STRING, data, options: { separator } },
  });

/**
 * Separators differ on purpose of the entry: headquarters and the fund's asset and geography use
 * `|`, sector and industry use `-`. Code that splits or matches these texts depends on the
 * character chosen here.
 */
export const joinedStringKeyResources = () => [
  joined(JoinedStringsDataKey.COMPANY_HEADQUARTERS, '|', [
    CommonMetaKeysEnum.CITY,
    CommonMetaKeysEnum.STATE,
    CommonMetaKeysEnum.COMPANY_COUNTRY,
  ]),
  joined(JoinedStringsDataKey.SECTOR_INDUSTRY, '-', [
    CommonMetaKeysEnum.SECTOR,
    CommonMetaKeysEnum.INDUSTRY,
  ]),
  joined(JoinedStringsDataKey.MUTUAL_FUND_ASSET_GEO_TYPE, '|', [
    MutualfundMetaKeysEnum.MF_ASSET_TYPE,
    MutualfundMetaKeysEnum.MF_GEO_FOCUS,
  ]),
];

/**
 * The default handler works on one session's `last`, `base`, `volume` and `unit`. Only the
 * extended snapshot overrides it, since its inputs have other names and cover two sessions at
 * once.
 */
const market = (
  key: string,
  data: KeyResourceLoader['data'],
  handlerType: KeyResourceLoader['handlerType'] = KeyHandlerType.MARKET_ITEM,
) => createUlmDataKeyResource({ key, loader: { handlerType, data } });

/**
 * What a price is compared with depends on the session. Before and after hours the base is the
 * last price, so the change shows the move since regular trading; in the regular snapshot the base
 * is the adjusted base price. Swapping these would still type-check but would change the meaning
 * of the shown move.
 */
export const marketKeyResources = () => [
  market(MarketDataKey.PRE_MARKET_OBJ, {
    last: CommonMarketPriceKeysEnum.PRE_PRICE,
    base: CommonMarketPriceKeysEnum.LAST_PRICE,
    volume: CommonMarketPriceKeysEnum.PRE_VOLUME,
    unit: CommonMetaKeysEnum.UNIT,
  }),
  market(MarketDataKey.POST_MARKET_OBJ, {
    last: CommonMarketPriceKeysEnum.POST_PRICE,
    base: CommonMarketPriceKeysEnum.LAST_PRICE,
    volume: CommonMarketPriceKeysEnum.POST_VOLUME,
    unit: CommonMetaKeysEnum.UNIT,
  }),
  market(MarketDataKey.MARKET_OBJ, {
    last: CommonMarketPriceKeysEnum.LAST_PRICE,
    base: getAdjDataKeyItem(CommonMarketPriceKeysEnum.BASE_PRICE),
    volume: CommonMarketPriceKeysEnum.VOLUME,
    unit: CommonMetaKeysEnum.UNIT,
  }),
  market(
    MarketDataKey.EXTENDED_MARKET_OBJ,
    {
      prePrice: CommonMarketPriceKeysEnum.PRE_PRICE,
      preVolume: CommonMarketPriceKeysEnum.PRE_VOLUME,
      postPrice: CommonMarketPriceKeysEnum.POST_PRICE,
      postVolume: CommonMarketPriceKeysEnum.POST_VOLUME,
      lastPrice: CommonMarketPriceKeysEnum.LAST_PRICE,
      periodStatus: CommonMarketPriceKeysEnum.MARKET_STATE,
      unit: CommonMetaKeysEnum.UNIT,
    },
    KeyHandlerType.EXTENDED_MARKET_ITEM,
  ),
];

/** The sum of the flows since the day of the close named by `start`. */
const fundFlow = (key: string, start: string) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.SIMPLE_MATH_OPERATIONS,
      data: { arr: EtfMetaKeysEnum.EtfFundFlows, start },
      options: {
        valueKey: 'aum',
        mathOperator: MathOperationsType.SUM,
        showDataWithNoStartMatch: true,
      },
    },
  });

/**
 * The period in the flow's key must match that of the close, because the close sets where the sum
 * starts: the `3M` flow starts from `CLOSE_PRICE_3M`. A new window needs a close key for the same
 * span.
 */
export const etfFundFlowKeyResources = () => [
  fundFlow(EtfFundFlowsDataKey.ETF_FUND_FLOW_1W, CommonPriceKeysEnum.CLOSE_PRICE_1W),
  fundFlow(EtfFundFlowsDataKey.ETF_FUND_FLOW_1M, CommonPriceKeysEnum.CLOSE_PRICE_1M),
  fundFlow(EtfFundFlowsDataKey.ETF_FUND_FLOW_3M, CommonPriceKeysEnum.CLOSE_PRICE_3M),
  fundFlow(EtfFundFlowsDataKey.ETF_FUND_FLOW_6M, CommonPriceKeysEnum.CLOSE_PRICE_6M),
  fundFlow(EtfFundFlowsDataKey.ETF_FUND_FLOW_YTD, CommonPriceKeysEnum.CLOSE_PRICE_YTD),
  fundFlow(EtfFundFlowsDataKey.ETF_FUND_FLOW_1Y, CommonPriceKeysEnum.CLOSE_PRICE_1Y),
];

/**
 * The `field` option selects `name` from the entity's answer, so the resource stands for a text
 * although its source holds more than that.
 */
const fundEntity = (key: string, entity: string) =>
  createUlmDataKeyResource({
    key,
    loader: { handlerType: KeyHandlerType.STRING, data: [entity], options: { field: 'name' } },
  });

/**
 * Each public key here has the same member name as its source in the mutual fund enum, but the two
 * belong to different enums.
 */
export const fundEntityKeyResources = () => [
  fundEntity(StringDataKey.MF_FUND_MANAGER_CO, MutualfundMetaKeysEnum.MF_FUND_MANAGER_CO),
  fundEntity(StringDataKey.MF_ADMINISTRATOR, MutualfundMetaKeysEnum.MF_ADMINISTRATOR),
  fundEntity(StringDataKey.MF_TRANSFER_AGENT, MutualfundMetaKeysEnum.MF_TRANSFER_AGENT),
  fundEntity(StringDataKey.MF_CUSTODIAN, MutualfundMetaKeysEnum.MF_CUSTODIAN),
  fundEntity(StringDataKey.MF_INVESTMENT_ADVISOR, MutualfundMetaKeysEnum.MF_INVESTMENT_ADVISOR),
];
