import { BarChart, LineChart } from 'echarts/charts';
import { GridComponent, MarkLineComponent, TooltipComponent } from 'echarts/components';
import { init, use } from 'echarts/core';
import { SVGRenderer } from 'echarts/renderers';
import type { ChartSeries } from '../series';
import {
  axisIndexOf,
  colorOf,
  colorsOf,
  createOptions,
  type Look,
  nameOf,
  spread,
} from './options';

use([BarChart, LineChart, GridComponent, MarkLineComponent, TooltipComponent, SVGRenderer]);

const query = new URLSearchParams(window.location.search);
const sizeOf = (name: string) => Number(query.get(name)) || 10;

const legend = document.getElementById('legend') as HTMLElement;
const box = document.getElementById('chart') as HTMLElement;

const drawLegend = (allSeries: readonly ChartSeries[], look: Look) => {
  const type = query.get('legendType') ?? 'none';
  if (type === 'none') return;
  legend.className = type === 'security-list' ? 'list' : '';
  legend.style.color = colorsOf(look).strong;
  legend.style.fontSize = `${sizeOf('legendFontSize')}px`;
  legend.replaceChildren(
    ...allSeries.flatMap((series, index) => {
      if (series.points.length === 0) return [];
      const entry = document.createElement('span');
      const dot = document.createElement('i');
      dot.style.backgroundColor = colorOf(look, index);
      entry.append(dot, nameOf(series, allSeries, look));
      return entry;
    }),
  );
};

const readLook = (series: readonly ChartSeries[]): Look => {
  // Malformed items have no series, so styles are found by what is left of the item.
  const items = query.getAll('i').map(item => item.split(';'));
  return {
    isDark: document.documentElement.dataset.theme === 'dark',
    styles: series.map(({ command, ULX }) => {
      const place = items.findIndex(item => item[0] === command && item[1] === ULX);
      return items.splice(place, 1)[0]?.[3] ?? 'line';
    }),
    yAxisType: query.get('yAxisType') ?? 'none',
    axesFontSize: sizeOf('axesFontSize'),
    legendDisplayItem: query.get('legendDisplayItem') ?? 'ticker',
  };
};

const createChart = () => {
  const chart = init(box, null, { renderer: 'svg' });
  // The library hides the tooltip when the pointer leaves the chart, which a finger never does.
  const hideTooltip = () => {
    chart.dispatchAction({ type: 'updateAxisPointer', currTrigger: 'leave' });
  };
  box.addEventListener('touchend', hideTooltip);
  box.addEventListener('touchcancel', hideTooltip);
  new ResizeObserver(draw).observe(box);
  return chart;
};

let chart: ReturnType<typeof createChart> | undefined;
/** As the service has sent them. */
let answer = '';
let series: ChartSeries[] = [];

const draw = () => {
  if (!chart) return;
  const look = readLook(series);
  chart.resize();
  chart.setOption(createOptions(series, look, box.clientWidth), true);
  // Where the lines end is known only now.
  const drawn = series.filter(({ points }) => points.length > 0);
  const ends = drawn.map(line =>
    Number(
      chart!.convertToPixel({ yAxisIndex: axisIndexOf(line, series) }, line.points.at(-1)![1]),
    ),
  );
  const bottom = box.clientHeight - 2 * look.axesFontSize;
  const offsets = spread(ends, look.axesFontSize + 2, bottom);
  chart.setOption({
    series: series.map(line => ({
      endLabel: { offset: [0, offsets[drawn.indexOf(line)] ?? 0] },
    })),
  });
};

let askedAt = 0;

const load = async () => {
  askedAt = Date.now();
  const response = await fetch(`data${window.location.search}`);
  if (!response.ok) throw new Error(`The chart's data was refused with ${response.status}.`);
  const text = await response.text();
  if (text === answer) return;
  answer = text;
  ({ series } = JSON.parse(text));
  const isEmpty = series.every(({ points }) => points.length === 0);
  document.body.className = isEmpty ? 'empty' : '';
  if (isEmpty) return;
  drawLegend(series, readLook(series));
  box.setAttribute('role', 'img');
  box.setAttribute(
    'aria-label',
    `Chart of ${[...new Set(series.map(({ name }) => name))].join(', ')}`,
  );
  if (chart) draw();
  else chart = createChart();
};

load().catch(error => {
  console.error(error);
  // A page that cannot be loaded anew either is seen by the app, which then shows its own message.
  document.body.className = 'failed';
});

const LONGEST_AGE = 60_000;
const LOOK_INTERVAL = 1000;

let isInSight = true;
new IntersectionObserver(entries => {
  isInSight = entries.at(-1)!.isIntersecting;
}).observe(document.documentElement);

// An open chart follows the day. One that nobody sees asks nothing until it is looked at again.
setInterval(() => {
  if (!isInSight || document.hidden || Date.now() - askedAt < LONGEST_AGE) return;
  // What is drawn stays until there is something newer.
  load().catch(() => undefined);
}, LOOK_INTERVAL);
