/*
 * Builds the query for the web app's embedded chart and has AuthService turn the whole address
 * into a sign-in link. A preset or a graph type is first spread into series, one for each pair of
 * command and instrument, and each series becomes an "i" parameter of its own. Parameters without
 * a value drop out, the rest are encoded and joined, and the promise of the link goes back to the
 * caller.
 */
import {
  ChartTheme,
  GraphStyleType,
  type LegendDisplayItem,
  LegendType,
  TimeFrame,
  YAxisType,
} from '../../../core/model/appTypes';
import { GRAPH_TYPES } from '../../../core/model/graphs/graphCatalogue';
import { GraphSubType, type GraphType } from '../../../core/model/graphs/graphKinds';
import { GRAPH_PRESETS_CONFIG, type GraphPreset } from '../../../core/model/graphs/graphPresets';
import type { ULX } from '../../../core/model/types';
import { getAppVersion } from '../../../core/platform/device';
import { URL } from '../../../core/platform/urls';
import { KeyRequestPeriod } from '../../../data/engine/keyRequests';
import { Themes } from '../../../design/theme/themes';
import { AuthService } from '../../../services';

export interface ChartURLOptions {
  ULXs: readonly ULX[];
  theme: Themes;
  /** Takes precedence over `graphType`. */
  graphPreset?: GraphPreset;
  graphType?: GraphType;
  graphSubType?: GraphSubType | null;
  axesFontSize?: number;
  legendFontSize?: number;
  frame?: TimeFrame;
  legendType?: LegendType;
  legendDisplayItem?: LegendDisplayItem;
  yAxisType?: YAxisType;
}

/** One series: the command, the instrument, the view and the style. */
const createItem = (command: string, ULX: ULX, viewIndex: number, style: string) =>
  [command, ULX, viewIndex, style].join(';');

type ItemOptions = Pick<
  ChartURLOptions,
  'ULXs' | 'graphPreset' | 'graphType' | 'graphSubType' | 'frame'
>;

const getItems = ({ ULXs, graphPreset, graphType, graphSubType, frame }: ItemOptions): string[] => {
  if (graphPreset) {
    // Under a preset the frame and the sub type have no say in the series, though both still reach
    // the query as parameters of their own.
    return GRAPH_PRESETS_CONFIG[graphPreset].graphs.flatMap(
      ({ command, viewIndex = 0, type = GraphStyleType.LINE }) =>
        ULXs.map(ULX => createItem(command, ULX, viewIndex, type)),
    );
  }
  // With neither a preset nor a type the chart gets no series, but the link is still built.
  if (!graphType) {
    console.warn('Either graphType or graphPreset must be defined');
    return [];
  }
  const graph = GRAPH_TYPES[graphType];
  const isIntraday = frame === TimeFrame.FRAME_1D;
  // Commands and style fall back separately, so a graph may have intraday commands and still keep
  // its usual style.
  const commands = (isIntraday && graph.intradayCommands) || graph.commands;
  const style = (isIntraday && graph.intradayGraphStyleType) || graph.graphStyleType;
  // An entry may be one command or a list, which flat() evens out, and a sub type without an entry
  // gives no series. Two commands for three instruments give six items, the first three all of the
  // first command.
  return [commands[graphSubType ?? 'all'] ?? []]
    .flat()
    .flatMap(command => ULXs.map(ULX => createItem(command, ULX, 0, style)));
};

/**
 * A sub type that is not listed here yields undefined, which leaves financialPeriodType out of the
 * query.
 */
const PERIODS: Partial<Record<GraphSubType, KeyRequestPeriod>> = {
  [GraphSubType.LTM]: KeyRequestPeriod.LTM,
  [GraphSubType.FY]: KeyRequestPeriod.ANNUAL,
  [GraphSubType.FQ]: KeyRequestPeriod.QUARTERLY,
  [GraphSubType.Q]: KeyRequestPeriod.QUARTERLY,
};

/** Also encodes the marks that the platform's own function leaves alone. */
const encode = (value: string | number) =>
  encodeURIComponent(value).replace(
    /[!'()*]/g,
    mark => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`,
  );

/**
 * The address of the web app's chart page, with the user signed in. It holds the access token, so
 * keep it out of logs.
 */
export const getChartURL = ({
  ULXs,
  theme,
  graphPreset,
  graphType,
  graphSubType,
  axesFontSize,
  legendFontSize = 10,
  frame = TimeFrame.FRAME_1Y,
  legendType = LegendType.NONE,
  legendDisplayItem,
  yAxisType = YAxisType.NONE,
}: ChartURLOptions): Promise<string> => {
  // Sorted by key.
  const parameters: [string, string | number | undefined][] = [
    ['appVersion', getAppVersion()],
    ['axesFontSize', axesFontSize],
    ['financialPeriodType', graphSubType ? PERIODS[graphSubType] : undefined],
    ['frame', frame],
    ...getItems({ ULXs, graphPreset, graphType, graphSubType, frame }).map(
      (item): [string, string] => ['i', item],
    ),
    ['legendDisplayItem', legendDisplayItem],
    ['legendFontSize', legendFontSize],
    ['legendType', legendType],
    ['theme', theme === Themes.ORIGINAL_THEME ? ChartTheme.ORIGINAL : ChartTheme.DARK],
    ['yAxisType', yAxisType],
  ];
  // Tested against undefined alone, so a 0 is still sent. Encoding each part also turns the
  // semicolons inside a series into %3B.
  const query = parameters
    .flatMap(([key, value]) => (value === undefined ? [] : `${encode(key)}=${encode(value)}`))
    .join('&');
  return AuthService.getWebAutoLoginLink(`${URL.web_app.embedded_chart}?${query}`);
};
