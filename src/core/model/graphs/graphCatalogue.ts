import { GraphStylePreset, GraphStyleType, TimeFrame } from '../appTypes';
import { Category } from '../category';
import { GraphGroup, GraphSubType, GraphType } from './graphKinds';

/** Series commands of the web chart, by sub type, or under "all" for a graph without sub types. */
type GraphCommands = Partial<Record<GraphSubType | 'all', string | readonly string[]>>;

export interface GraphTypeConfig {
  /** The time-frame buttons, in their order. */
  timeFrames: readonly TimeFrame[];
  /** The first one is shown until the user chooses another. */
  subTypes: readonly GraphSubType[];
  graphStyleType: GraphStyleType | GraphStylePreset;
  commands: GraphCommands;
  /** These two replace their twins when the time frame is one day. */
  intradayGraphStyleType?: GraphStyleType | GraphStylePreset;
  intradayCommands?: GraphCommands;
  /** The securities for which the graph makes sense. */
  securityCategories: readonly Category[];
}

/** Every graph stands in one group. Groups and graphs are in the order of the picker. */
export const GRAPH_GROUPS: Record<GraphGroup, readonly GraphType[]> = {
  [GraphGroup.PRICE]: [
    GraphType.PRICE,
    GraphType.PRICE_CHANGE_PCT,
    GraphType.TOTAL_RETURN_PCT,
    GraphType.SHORT_INTEREST_PCT,
    GraphType.DRAWDOWN_FROM_PEAK,
  ],
  [GraphGroup.VALUATION]: [
    GraphType.P_E,
    GraphType.EV_EBITDA,
    GraphType.PRICE_BOOK,
    GraphType.EV_SALES,
    GraphType.P_FCF,
    GraphType.DIVIDEND_YIELD,
  ],
  [GraphGroup.INCOME_STATEMENT]: [
    GraphType.REVENUE,
    GraphType.EBITDA,
    GraphType.EBIT,
    GraphType.OPERATING_INCOME,
    GraphType.DILUTED_EPS,
    GraphType.DIVIDENDS_PER_SHARE,
    GraphType.FCF,
  ],
  [GraphGroup.BALANCE_SHEET]: [GraphType.NET_DEBT, GraphType.SHARES_OUTSTANDING],
  [GraphGroup.ESTIMATES]: [GraphType.EST_SALES, GraphType.EST_EPS],
  [GraphGroup.PROFITABILITY]: [
    GraphType.ROE,
    GraphType.ROC,
    GraphType.GROSS_MARGIN,
    GraphType.EBITDA_MARGIN,
    GraphType.NET_INCOME_MARGIN,
  ],
};

const returnTimeFrames: readonly TimeFrame[] = [
  TimeFrame.FRAME_5D,
  TimeFrame.FRAME_1M,
  TimeFrame.FRAME_3M,
  TimeFrame.FRAME_YTD,
  TimeFrame.FRAME_1Y,
  TimeFrame.FRAME_5Y,
  TimeFrame.FRAME_ALL,
];
const priceTimeFrames: readonly TimeFrame[] = [TimeFrame.FRAME_1D, ...returnTimeFrames];
const fundamentalTimeFrames: readonly TimeFrame[] = [
  TimeFrame.FRAME_3Y,
  TimeFrame.FRAME_5Y,
  TimeFrame.FRAME_10Y,
  TimeFrame.FRAME_20Y,
  TimeFrame.FRAME_30Y,
  TimeFrame.FRAME_ALL,
];

const equity: readonly Category[] = [Category.EQUITY];
const equityAndEtf: readonly Category[] = [Category.EQUITY, Category.ETF];

/** A graph of company figures. Its sub types are those that have a command, in the same order. */
const fundamental = (
  graphStyleType: GraphStyleType,
  securityCategories: readonly Category[],
  commands: Partial<Record<GraphSubType, string | readonly string[]>>,
): GraphTypeConfig => ({
  timeFrames: fundamentalTimeFrames,
  subTypes: Object.keys(commands) as GraphSubType[],
  graphStyleType,
  commands,
  securityCategories,
});

/** The commands go to the web chart letter for letter. */
export const GRAPH_TYPES: Record<GraphType, GraphTypeConfig> = {
  [GraphType.PRICE]: {
    timeFrames: priceTimeFrames,
    subTypes: [],
    graphStyleType: GraphStylePreset.STANDARD_HISTORICAL,
    intradayGraphStyleType: GraphStyleType.LINE,
    commands: { all: 'g' },
    intradayCommands: { all: 'gip' },
    securityCategories: Object.values(Category),
  },
  [GraphType.PRICE_CHANGE_PCT]: {
    timeFrames: returnTimeFrames,
    subTypes: [],
    graphStyleType: GraphStylePreset.PERFORMANCE,
    commands: { all: 'price-return' },
    securityCategories: [
      Category.EQUITY,
      Category.ETF,
      Category.MUTUAL_FUNDS,
      Category.INDEX,
      Category.BONDS,
      Category.FOREX,
      Category.CRYPTO,
      Category.FUTURES,
      Category.ECONOMIC,
    ],
  },
  [GraphType.TOTAL_RETURN_PCT]: {
    timeFrames: priceTimeFrames,
    subTypes: [],
    graphStyleType: GraphStyleType.LINE,
    commands: { all: 'gm' },
    intradayCommands: { all: 'gip-performance' },
    securityCategories: [Category.EQUITY, Category.ETF, Category.MUTUAL_FUNDS],
  },
  [GraphType.SHORT_INTEREST_PCT]: {
    timeFrames: returnTimeFrames,
    subTypes: [],
    graphStyleType: GraphStyleType.LINE,
    commands: { all: 'gf.sip' },
    securityCategories: equityAndEtf,
  },
  [GraphType.DRAWDOWN_FROM_PEAK]: {
    timeFrames: returnTimeFrames,
    subTypes: [],
    graphStyleType: GraphStyleType.LINE,
    commands: { all: 'drawdown-from-peak' },
    securityCategories: [
      Category.EQUITY,
      Category.ETF,
      Category.MUTUAL_FUNDS,
      Category.INDEX,
      Category.FOREX,
      Category.CRYPTO,
      Category.FUTURES,
    ],
  },
  [GraphType.P_E]: fundamental(GraphStyleType.LINE, equityAndEtf, {
    [GraphSubType.NTM]: 'gf.pe',
    [GraphSubType.LTM]: 'gf.peltm',
  }),
  [GraphType.EV_EBITDA]: fundamental(GraphStyleType.LINE, equityAndEtf, {
    [GraphSubType.NTM]: 'gf.evebitda',
    [GraphSubType.LTM]: 'gf.evebitdaltm',
  }),
  [GraphType.PRICE_BOOK]: fundamental(GraphStyleType.LINE, equityAndEtf, {
    [GraphSubType.LTM]: 'gf.pb',
  }),
  [GraphType.EV_SALES]: fundamental(GraphStyleType.LINE, equityAndEtf, {
    [GraphSubType.NTM]: 'gf.evs',
    [GraphSubType.LTM]: 'gf.evsltm',
  }),
  [GraphType.P_FCF]: fundamental(GraphStyleType.LINE, equity, {
    [GraphSubType.LTM]: 'gf.pfcfltm',
  }),
  [GraphType.DIVIDEND_YIELD]: fundamental(GraphStyleType.LINE, equityAndEtf, {
    [GraphSubType.INDICATED]: 'gf.dy',
    [GraphSubType.LTM]: 'gf.dps_ltm_yield',
  }),
  [GraphType.REVENUE]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.r-ltm',
    [GraphSubType.FQ]: 'gf.r-fq',
    [GraphSubType.FY]: 'gf.r-fy',
  }),
  [GraphType.EBITDA]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.ebitda-ltm',
    [GraphSubType.FQ]: 'gf.ebitda-fq',
    [GraphSubType.FY]: 'gf.ebitda-fy',
  }),
  [GraphType.EBIT]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.ebit-ltm',
    [GraphSubType.FQ]: 'gf.ebit-fq',
    [GraphSubType.FY]: 'gf.ebit-fy',
  }),
  [GraphType.OPERATING_INCOME]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.opinc-ltm',
    [GraphSubType.FQ]: 'gf.opinc-fq',
    [GraphSubType.FY]: 'gf.opinc-fy',
  }),
  [GraphType.DILUTED_EPS]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.eps-ltm',
    [GraphSubType.FQ]: 'gf.eps-fq',
    [GraphSubType.FY]: 'gf.eps-fy',
  }),
  [GraphType.DIVIDENDS_PER_SHARE]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.dps-ltm',
    [GraphSubType.FQ]: 'gf.dps-fq',
    [GraphSubType.FY]: 'gf.dps-fy',
  }),
  [GraphType.FCF]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.fcf-ltm',
    [GraphSubType.FQ]: 'gf.fcf-fq',
    [GraphSubType.FY]: 'gf.fcf-fy',
  }),
  // The quarter alone is offered as "q", though its command ends in "-fq".
  [GraphType.NET_DEBT]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.Q]: 'gf.netdebt-fq',
  }),
  [GraphType.SHARES_OUTSTANDING]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.Q]: 'gf.so',
  }),
  [GraphType.EST_SALES]: fundamental(GraphStyleType.LINE, equity, {
    [GraphSubType.NTM]: ['g.eq', 'gf.estsales_ntm'],
  }),
  [GraphType.EST_EPS]: fundamental(GraphStyleType.LINE, equity, {
    [GraphSubType.NTM]: ['g.eq', 'gf.esteps_ntm'],
  }),
  [GraphType.ROE]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.roe-ltm',
  }),
  [GraphType.ROC]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.roc-ltm',
  }),
  [GraphType.GROSS_MARGIN]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.gma-ltm',
  }),
  [GraphType.EBITDA_MARGIN]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.ebm-ltm',
  }),
  [GraphType.NET_INCOME_MARGIN]: fundamental(GraphStyleType.BAR, equity, {
    [GraphSubType.LTM]: 'gf.nm-ltm',
  }),
};
