import type { EChartsCoreOption } from 'echarts/core';
import { escapeHtml } from '../../pages/html';
import type { ChartSeries } from '../series';
import { alignTimes, createTimeAxis } from './times';
import { formatPoint, formatTick } from './values';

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

const lastValueOf = (series: ChartSeries) => {
  const last = series.points.at(-1);
  return last ? formatPoint(last[1], series) : '';
};

/** The instrument names a series, unless it has several in the chart. */
const titleOf = (series: ChartSeries, allSeries: readonly ChartSeries[], name = series.ticker) => {
  const own = allSeries.filter(({ ULX }) => ULX === series.ULX).length;
  if (own === 1) return name;
  return own === allSeries.length ? series.label : `${name} ${series.label}`;
};

/** What the legend calls a series. */
export const nameOf = (series: ChartSeries, allSeries: readonly ChartSeries[], look: Look) => {
  switch (look.legendDisplayItem) {
    case 'securityName':
      return titleOf(series, allSeries, series.name);
    case 'indicatorLabel':
      return series.label;
    case 'value':
      return lastValueOf(series);
    default:
      return titleOf(series, allSeries);
  }
};

const axisOf = ({ axis, unit }: ChartSeries) => axis ?? unit;

/** For each axis the first series that is drawn on it. */
const leadersOf = (allSeries: readonly ChartSeries[]) =>
  allSeries
    .filter(({ points }) => points.length > 0)
    .filter(
      (series, place, drawn) =>
        drawn.findIndex(other => axisOf(other) === axisOf(series)) === place,
    );

export const axisIndexOf = (series: ChartSeries, allSeries: readonly ChartSeries[]) =>
  Math.max(
    0,
    leadersOf(allSeries).findIndex(leader => axisOf(leader) === axisOf(series)),
  );

const createLineStyle = (style: string, color: string, colors: typeof lightColors) => {
  switch (style) {
    case 'bar':
      return { type: 'bar', barMaxWidth: 48 };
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
  const hasBars = styles.includes('bar');
  const axis = createTimeAxis(slots, width / (axesFontSize * 6.5), hasBars);

  const endLabelOf = (series: ChartSeries) =>
    ({ 'y-nos-label': titleOf(series, allSeries), 'y-nos-value': lastValueOf(series) })[
      yAxisType
    ] ?? '';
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
      return `<div>${dot} ${escapeHtml(titleOf(series, allSeries))} <b>${formatPoint(value, series)}</b></div>`;
    });
    return `<div>${escapeHtml(axis.describe(index))}</div>${rows.join('')}`;
  };

  const text = { color: colors.text, fontSize: axesFontSize };
  const hasAxis = yAxisType !== 'none';
  const leaders = leadersOf(allSeries);
  // Also when one has no points: a price that is left alone must not pass for the other series.
  const hasNamedAxes = hasAxis && new Set(allSeries.map(axisOf)).size > 1;

  /** Several axes take turns at the sides, each with the name and the colour of its series. */
  const createValueAxis = (leader: ChartSeries, place: number) => {
    const isLeft = (yAxisType === 'y-left-default') === (place % 2 === 0);
    const color = hasNamedAxes ? colorOf(look, allSeries.indexOf(leader)) : colors.text;
    return {
      show: hasAxis,
      position: isLeft ? 'left' : 'right',
      offset: (isLeft ? 0 : endLabelWidth) + Math.floor(place / 2) * 5 * axesFontSize,
      scale: !hasBars,
      splitNumber: 4,
      alignTicks: place > 0,
      splitLine: { show: place === 0, lineStyle: { color: colors.line } },
      axisLabel: { ...text, color, formatter: (value: number) => formatTick(value, leader.unit) },
      ...(hasNamedAxes && {
        name: leader.label,
        nameGap: axesFontSize + 2,
        nameTextStyle: {
          ...text,
          color,
          align: 'left',
          padding: [0, isLeft ? -2 * axesFontSize : 8],
        },
      }),
    };
  };

  /** Bars have no end label: a rule at the height of the last one leads to its value. */
  const createLastBarMark = (series: ChartSeries, color: string) => ({
    silent: true,
    symbol: 'none',
    precision: -1,
    label: { formatter: endLabelOf(series), color, fontSize: axesFontSize, distance: 4 },
    lineStyle: { color, type: 'dashed', width: 1, opacity: 1 },
    data: series.points.slice(-1).map(([, value]) => ({ yAxis: value })),
  });

  return {
    animation: false,
    textStyle: { fontFamily: 'system-ui, sans-serif' },
    grid: {
      left: 8,
      right: 8 + (hasAxis ? 0 : endLabelWidth),
      top: hasNamedAxes ? 2 * axesFontSize + 12 : 8,
      bottom: 8,
      outerBoundsMode: 'same',
      outerBoundsContain: 'axisLabel',
    },
    xAxis: {
      type: 'category',
      data: slots.map((_, index) => String(index)),
      boundaryGap: hasBars,
      axisLine: { lineStyle: { color: colors.line } },
      axisTick: { show: false },
      axisLabel: {
        ...text,
        interval: (index: number) => axis.labels.has(index),
        formatter: (_: string, index: number) => axis.labels.get(index) ?? '',
        hideOverlap: true,
      },
    },
    yAxis: leaders.map(createValueAxis),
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
        ...(styles[place] === 'bar' &&
          endLabelWidth > 0 && { markLine: createLastBarMark(series, color) }),
        yAxisIndex: axisIndexOf(series, allSeries),
        data,
        connectNulls: true,
        showSymbol: series.points.length === 1,
        symbolSize: 5,
        color,
        lineStyle: { color, width: 1.5 },
        emphasis: { disabled: true },
        endLabel: {
          show: endLabelWidth > 0 && series.points.length > 0,
          formatter: endLabelOf(series),
          color,
          fontSize: axesFontSize,
        },
      };
    }),
  };
};
