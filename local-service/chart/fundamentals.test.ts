import { TimeFrame } from '../../src/core/model/appTypes';
import { GRAPH_TYPES } from '../../src/core/model/graphs/graphCatalogue';
import { GRAPH_PRESETS_CONFIG } from '../../src/core/model/graphs/graphPresets';
import type { KeyRequestDTO } from '../../src/data/engine/keyRequests';
import { createClock } from '../clock';
import { createMarket, findInstrument } from '../market';
import { localTime, newYork, textFromDay } from '../market/calendar';
import { KeyAnswers } from '../market/keys';
import { createSeries } from './series';

const EVENING = newYork('2026-03-11', 20.5);

const marketAt = (now: number) => createMarket({ seed: 1, clock: createClock(now) });
const market = marketAt(EVENING);

const draw = (command: string, ULX = 'eq-usfull', frame = '-3 years', period?: string) =>
  createSeries(market, `${command};${ULX};0;line`, frame, EVENING, period)!.points;

const daysOf = (points: [number, number][]) =>
  points.map(([time]) => textFromDay(localTime(time).day));

/** In the trading currency, as the overview asks. */
const readKey = (key: string, ULX: string, now = EVENING) => {
  const answers = new KeyAnswers(marketAt(now));
  const question = answers.question(findInstrument(ULX)!.unit ?? undefined);
  const text = answers.answer([ULX], [{ key } as KeyRequestDTO], question).join('');
  return JSON.parse(text)[ULX][key].value as number;
};

it.each(['eq-usfull', 'eq-second', 'et-uslive', 'mf-equity'])(
  'every graph that is offered for %s has points in each of its frames',
  ULX => {
    const { category } = findInstrument(ULX)!;
    const faulty = Object.values(GRAPH_TYPES)
      .filter(({ securityCategories }) => securityCategories.includes(category))
      .flatMap(({ timeFrames, commands, intradayCommands }) =>
        timeFrames.flatMap(frame =>
          Object.values((frame === TimeFrame.FRAME_1D && intradayCommands) || commands)
            .flat()
            .filter(command => {
              const points = draw(command, ULX, frame);
              return points.length < 2 || !points.flat().every(Number.isFinite);
            })
            .map(command => `${command} ${frame}`),
        ),
      );
    expect(faulty).toEqual([]);
  },
);

it('the price targets stand on the days of the price, from 2001 on', () => {
  const [price, ...targets] = GRAPH_PRESETS_CONFIG.PRICE_TARGET.graphs;
  const days = daysOf(draw(price.command, 'eq-usfull', 'all'));
  expect(days[0] < '2001').toBe(true);
  for (const { command } of targets) {
    expect(daysOf(draw(command, 'eq-usfull', 'all'))).toEqual(days.filter(day => day >= '2001'));
  }
});

it.each([
  ['gf.r-ltm', 'f_r'],
  ['gf.fcf-ltm', 'f_levfcf'],
  ['gf.eps-ltm', 'f_eps'],
  ['gf.netdebt-fq', 'f_netdebt'],
  ['gf.roe-ltm', 'f_roe'],
  ['gf.estsales_ntm', 'fest_estsales_ntm'],
  ['gf.esteps_ntm', 'fest_esteps_ntm'],
  ['gf.estpt_low', 'fest_estpt_low'],
  ['gf-price-frequency', 'fest_estpt'],
  ['gf.estpt_high', 'fest_estpt_high'],
])('%s ends at %s, in the trading currency', (command, key) => {
  for (const ULX of ['eq-usfull', 'eq-second']) {
    expect(draw(command, ULX).at(-1)![1] / readKey(key, ULX)).toBeCloseTo(1, 6);
  }
});

it.each(['eq-usfull', 'et-uslive'])('a multiple of %s is that of its key', ULX => {
  // The keys are those of the close before the last price.
  const nextDay = newYork('2026-03-12', 11);
  for (const name of ['peltm', 'pb', 'evsltm', 'dps_ltm_yield']) {
    expect(draw(`gf.${name}`, ULX).at(-1)![1]).toBeCloseTo(readKey(`f_${name}`, ULX, nextDay), 6);
  }
  const price = draw('g', ULX).at(-1)![1];
  expect(draw('gf.dy', ULX).at(-1)![1]).toBeCloseTo((100 * readKey('f_dy', ULX)) / price, 6);
});

it("the period is the command's, else the page's, else the last twelve months", () => {
  const [year, quarters, trailing] = ['fy', 'fq', 'ltm'].map(ending => draw(`gf.r-${ending}`));
  expect(daysOf(year)).toEqual(['2023-12-31', '2024-12-31', '2025-12-31']);
  expect(daysOf(trailing)).toEqual(daysOf(quarters));
  expect(quarters).toHaveLength(12);
  const sum = quarters.slice(-4).reduce((all, [, value]) => all + value, 0);
  expect(trailing.at(-1)![1]).toBeCloseTo(sum, 4);

  expect(draw('gf.r-fy', 'eq-usfull', '-3 years', 'quarterly')).toEqual(year);
  expect(draw('gf.r', 'eq-usfull', '-3 years', 'quarterly')).toEqual(quarters);
  expect(draw('gf.r')).toEqual(trailing);
});

it.each([
  ['gf.pe', 'eq-nocovr'],
  ['gf-price-frequency', 'eq-nocovr'],
  ['gf.peltm', 'eq-losses'],
  ['gf.dy', 'eq-nodivs'],
  ['gf.dps_ltm_yield', 'eq-nodivs'],
  ['gf.r-fq', 'eq-newipo'],
  ['gf.pe', 'mf-equity'],
])('%s of %s has no points', (command, ULX) => expect(draw(command, ULX)).toEqual([]));
