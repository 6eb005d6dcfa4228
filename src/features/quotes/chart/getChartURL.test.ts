import { TimeFrame, YAxisType } from '../../../core/model/appTypes';
import { GraphSubType, GraphType } from '../../../core/model/graphs/graphKinds';
import { GraphPreset } from '../../../core/model/graphs/graphPresets';
import { Themes } from '../../../design/theme/themes';
import { initServices } from '../../../services';
import { type ChartURLOptions, getChartURL } from './getChartURL';

jest.mock('expo-application', () => ({
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
}));

const getPath = async (options: Partial<ChartURLOptions>) => {
  const link = await getChartURL({
    ULXs: ['eq-a', 'eq-b'],
    theme: Themes.MIDNIGHT_THEME,
    ...options,
  });
  return decodeURIComponent(/&path=(.*)$/.exec(link)?.[1] ?? '');
};
const getQuery = async (options: Partial<ChartURLOptions>) =>
  new URLSearchParams((await getPath(options)).split('?')[1]);

beforeAll(initServices);

it('writes the address of the markets chart, encoded within the link', async () => {
  const options = {
    ULXs: ['eq-a'],
    theme: Themes.ORIGINAL_THEME,
    graphType: GraphType.TOTAL_RETURN_PCT,
    frame: TimeFrame.FRAME_1D,
    axesFontSize: 10,
    yAxisType: YAxisType.NOS_AXIS,
  };
  expect(await getPath(options)).toBe(
    '/embedded-chart/index.html?appVersion=1.0.0.1&axesFontSize=10&frame=-1%20day' +
      '&i=gip-performance%3Beq-a%3B0%3Bline' +
      '&legendFontSize=10&legendType=none&theme=UlmaraOriginal&yAxisType=y-nos',
  );
  expect(await getChartURL(options)).toContain(
    '/authentication/autologin?jwt&path=%2Fembedded-chart%2Findex.html%3FappVersion%3D1.0.0.1' +
      '%26axesFontSize%3D10%26frame%3D-1%2520day%26i%3Dgip-',
  );
});

it.each<[string, Partial<ChartURLOptions>, string[]]>([
  [
    'a preset before a graph type, each command for all instruments',
    { graphPreset: GraphPreset.PRICE_TARGET, graphType: GraphType.PRICE },
    ['price', 'gf.estpt_low', 'gf-price-frequency', 'gf.estpt_high'].flatMap(command => [
      `${command};eq-a;0;line`,
      `${command};eq-b;0;line`,
    ]),
  ],
  [
    'one day with commands and style of its own',
    { ULXs: ['eq-a'], graphType: GraphType.PRICE, frame: TimeFrame.FRAME_1D },
    ['gip;eq-a;0;line'],
  ],
  [
    'five days like a year',
    { ULXs: ['eq-a'], graphType: GraphType.PRICE, frame: TimeFrame.FRAME_5D },
    ['g;eq-a;0;preset-standard'],
  ],
  [
    'several commands of one sub type',
    { ULXs: ['eq-a'], graphType: GraphType.EST_EPS, graphSubType: GraphSubType.NTM },
    ['g.eq;eq-a;0;line', 'gf.esteps_ntm;eq-a;0;line'],
  ],
  ['nothing for no instrument', { ULXs: [], graphType: GraphType.PRICE }, []],
])('draws %s', async (_, options, items) => {
  expect((await getQuery(options)).getAll('i')).toEqual(items);
});

it.each([
  [GraphSubType.FY, 'annual'],
  [GraphSubType.FQ, 'quarterly'],
  [GraphSubType.LTM, 'LTM'],
  [null, null],
])('asks for the periods of %s', async (graphSubType, period) => {
  const query = await getQuery({
    graphType: graphSubType ? GraphType.REVENUE : GraphType.PRICE,
    graphSubType,
  });
  expect(query.get('financialPeriodType')).toBe(period);
  expect(query.get('theme')).toBe('UlmaraBlue');
});
