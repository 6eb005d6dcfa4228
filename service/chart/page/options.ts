import type { EChartsCoreOption } from 'echarts/core';
import { escapeHtml } from '../../html';
import type { ChartSeries } from '../series';
import { alignTimes, createTimeAxis } from './times';

/** What the page's address asks for. */
export interface Look {
  isDark: boolean;
  /** One for each series. */
  styles: readonly string[];
  yAxisType: string;
  axesFontSize: number;
  legendDisplayItem: string;
}

const lightColors = {
  // Each can be told from the others and stands out from the background.
  series: ['#0068d6', '#d14a00', '#00875a', '#9b2fae', '#8a6d00', '#c2185b', '#00838f', '#5f6b7a'],
  text: '#5c6470',
  line: '#e4e7eb',
  zero: '#8b94a1',
  card: '#ffffff',
  strong: '#21252c',
};
const darkColors: typeof lightColors = {
  series: ['#4da3ff', '#ff9248', '#3ddc97', '#d58cff', '#ffd84d', '#ff7096', '#4fd8e8', '#b4bfcc'],
  text: '#a5aebb',
  line: '#343c48',
  zero: '#7b8594',
  card: '#2b323d',
  strong: '#e2e5e9',
};

export const colorsOf = ({ isDark }: Look) => (isDark ? darkColors : lightColors);

export const colorOf = (look: Look, index: number) => {
  const { series } = colorsOf(look);
  return series[index % series.length];
};

const commandLabels: Record<string, string> = {
  'gip-performance': 'Change today',
  gip: 'Price',
  g: 'Price',
  'g.eq': 'Price',
  price: 'Price',
  gm: 'Total return',
  'price-return': 'Price change',
  'drawdown-from-peak': 'Drawdown from peak',
};

export const formatValue = (value: number, unit: ChartSeries['unit']) => {
  if (unit === 'percent') return `${value.toFixed(2)}%`;
  const digits = Math.abs(value) < 10 ? 4 : 2;
  return value.toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: digits });
};

const lastValueOf = ({ points, unit }: ChartSeries) => {
  const last = points.at(-1);
  return last ? formatValue(last[1], unit) : '';
};

/** What the legend calls a series. */
export const nameOf = (series: ChartSeries, { legendDisplayItem }: Look) => {
  switch (legendDisplayItem) {
    case 'securityName':
      return series.name;
    case 'indicatorLabel':
      return commandLabels[series.command] ?? series.command;
    case 'value':
      return lastValueOf(series);
    default:
      return series.ticker;
  }
};

const createLineStyle = (style: string, color: string, colors: typeof lightColors) => {
  switch (style) {
    case 'bar':
      return { type: 'bar' };
    case 'preset-standard':
      return { type: 'line', areaStyle: { color, opacity: 0.15 } };
    case 'preset-performance':
      return {
        type: 'line',
        markLine: {
          silent: true,
          symbol: 'none',
          label: { show: false },
          lineStyle: { color: colors.zero, type: 'dashed', width: 1 },
          data: [{ yAxis: 0 }],
        },
      };
    default:
      return { type: 'line' };
  }
};

/** How far labels at these heights must move so that all keep a distance, none below the bottom. */
export const spread = (heights: readonly number[], distance: number, bottom: number) => {
  const order = heights.map((_, index) => index).sort((a, b) => heights[a] - heights[b]);
  const moved = [...heights];
  order.forEach((index, place) => {
    if (place > 0) moved[index] = Math.max(moved[index], moved[order[place - 1]] + distance);
  });
  let limit = bottom;
  for (const index of order.reverse()) {
    moved[index] = Math.min(moved[index], limit);
    limit = moved[index] - distance;
  }
  return moved.map((height, index) => height - heights[index]);
};

/** The chart's drawing, for a frame of this width. */
export const createOptions = (
  allSeries: readonly ChartSeries[],
  look: Look,
  width: number,
): EChartsCoreOption => {
  const { yAxisType, axesFontSize, styles } = look;
  const colors = colorsOf(look);
  const { slots, places } = alignTimes(
    allSeries.flatMap(({ points }) => points.map(([time]) => time)),
  );
  const axis = createTimeAxis(slots, width / (axesFontSize * 6.5));

  const endLabelOf = (series: ChartSeries) =>
    ({ 'y-nos-label': series.ticker, 'y-nos-value': lastValueOf(series) })[yAxisType] ?? '';
  const longest = Math.max(0, ...allSeries.map(series => endLabelOf(series).length));
  const endLabelWidth = longest && longest * axesFontSize * 0.62 + 8;

  /** A series without a value at a time still has its value of before. */
  const valueAt = ({ points }: ChartSeries, index: number) =>
    points.findLast(([time]) => (places.get(time) as number) <= index)?.[1];

  const describe = (index: number) => {
    const rows = allSeries.map((series, place) => {
      const value = valueAt(series, index);
      if (value === undefined) return '';
      const dot = `<span style="color:${colorOf(look, place)}">●</span>`;
      return `<div>${dot} ${escapeHtml(series.ticker)} <b>${formatValue(value, series.unit)}</b></div>`;
    });
    return `<div>${escapeHtml(axis.describe(index))}</div>${rows.join('')}`;
  };

  const units = new Set(allSeries.map(({ unit }) => unit));
  const isPercent = units.size === 1 && units.has('percent');
  const text = { color: colors.text, fontSize: axesFontSize };
  const hasAxis = yAxisType !== 'none';

  return {
    animation: false,
    textStyle: { fontFamily: 'system-ui, sans-serif' },
    grid: {
      left: 8,
      right: 8 + (hasAxis ? 0 : endLabelWidth),
      top: 8,
      bottom: 8,
      outerBoundsMode: 'same',
      outerBoundsContain: 'axisLabel',
    },
    xAxis: {
      type: 'category',
      data: slots.map((_, index) => String(index)),
      boundaryGap: styles.includes('bar'),
      axisLine: { lineStyle: { color: colors.line } },
      axisTick: { show: false },
      axisLabel: {
        ...text,
        interval: (index: number) => axis.labels.has(index),
        formatter: (_: string, index: number) => axis.labels.get(index) ?? '',
        hideOverlap: true,
      },
    },
    yAxis: {
      show: hasAxis,
      position: yAxisType === 'y-left-default' ? 'left' : 'right',
      offset: endLabelWidth,
      scale: !styles.includes('bar'),
      splitNumber: 4,
      splitLine: { lineStyle: { color: colors.line } },
      axisLabel: { ...text, ...(isPercent && { formatter: '{value}%' }) },
    },
    tooltip: {
      trigger: 'axis',
      confine: true,
      backgroundColor: colors.card,
      borderColor: colors.line,
      padding: [4, 8],
      textStyle: { color: colors.strong, fontSize: Math.max(11, axesFontSize) },
      axisPointer: { lineStyle: { color: colors.zero } },
      formatter: ([{ dataIndex }]: { dataIndex: number }[]) => describe(dataIndex),
    },
    series: allSeries.map((series, place) => {
      const color = colorOf(look, place);
      const data: (number | null)[] = slots.map(() => null);
      for (const [time, value] of series.points) data[places.get(time) as number] = value;
      return {
        ...createLineStyle(styles[place], color, colors),
        name: series.ticker,
        data,
        connectNulls: true,
        showSymbol: series.points.length === 1,
        symbolSize: 5,
        color,
        lineStyle: { color, width: 1.5 },
        emphasis: { disabled: true },
        endLabel: {
          show: endLabelWidth > 0,
          formatter: endLabelOf(series),
          color,
          fontSize: axesFontSize,
        },
      };
    }),
  };
};
