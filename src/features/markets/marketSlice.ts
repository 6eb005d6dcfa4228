import {
  COMMODITY_TICKERS,
  FX_TICKERS,
  majorMarketsULXs,
  type MarketTickerItem,
  WEI_INDICES,
} from '../../core/model/marketTickers';
import { type ActionOf, createAction } from '../../core/store/createAction';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { updateTickersData } from './marketListOperations';
import { US_SECTOR_TICKERS } from './marketLists';

/** An entry of a market list with the values that have come for it, each under its data key. */
type MarketTickerRow = MarketTickerItem & UlmDataRow;

export interface MarketState {
  /** The rows of the markets screen. */
  major: MarketTickerRow[];
  /** The rows of the market list screen. */
  detailed: MarketTickerRow[];
  /** Until the first values of `major`, and never again. */
  isLoading: boolean;
}

export const MarketActionType = {
  MAJOR_MARKET_DATA_SUBSCRIBE: 'MAJOR_MARKET_DATA_SUBSCRIBE',
  MAJOR_MARKET_DATA_UPDATE: 'MAJOR_MARKET_DATA_UPDATE',
  MAJOR_MARKET_DATA_UNSUBSCRIBE: 'MAJOR_MARKET_DATA_UNSUBSCRIBE',
  DETAILED_MARKET_DATA_SUBSCRIBE: 'DETAILED_MARKET_DATA_SUBSCRIBE',
  DETAILED_MARKET_DATA_UPDATE: 'DETAILED_MARKET_DATA_UPDATE',
  DETAILED_MARKET_DATA_UNSUBSCRIBE: 'DETAILED_MARKET_DATA_UNSUBSCRIBE',
} as const;

export const marketActionCreators = {
  subscribeMajorMarketData: () => createAction(MarketActionType.MAJOR_MARKET_DATA_SUBSCRIBE),
  updateMajorMarketData: (rows: UlmDataRow[]) =>
    createAction(MarketActionType.MAJOR_MARKET_DATA_UPDATE, rows),
  unsubscribeMajorMarketData: () => createAction(MarketActionType.MAJOR_MARKET_DATA_UNSUBSCRIBE),
  subscribeDetailedMarketData: () => createAction(MarketActionType.DETAILED_MARKET_DATA_SUBSCRIBE),
  updateDetailedMarketData: (rows: UlmDataRow[]) =>
    createAction(MarketActionType.DETAILED_MARKET_DATA_UPDATE, rows),
  unsubscribeDetailedMarketData: () =>
    createAction(MarketActionType.DETAILED_MARKET_DATA_UNSUBSCRIBE),
};
export type MarketAction = ActionOf<typeof marketActionCreators>;

export const initialState: MarketState = {
  major: [...majorMarketsULXs] as MarketTickerRow[],
  detailed: [
    ...WEI_INDICES,
    ...FX_TICKERS,
    ...US_SECTOR_TICKERS,
    ...COMMODITY_TICKERS,
  ] as MarketTickerRow[],
  isLoading: true,
};

export const marketReducer = (state = initialState, action: MarketAction): MarketState => {
  switch (action.type) {
    case MarketActionType.MAJOR_MARKET_DATA_UPDATE:
      return {
        ...state,
        major: updateTickersData(state.major, action.payload),
        isLoading: false,
      };
    case MarketActionType.DETAILED_MARKET_DATA_UPDATE:
      return { ...state, detailed: updateTickersData(state.detailed, action.payload) };
    default:
      return state;
  }
};
