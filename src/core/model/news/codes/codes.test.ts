import * as filings from './filings';
import * as headlineTopicLabels from './headlineTopicLabels';
import * as headlineTopics from './headlineTopics';
import * as codes from './index';
import * as mtnTopics from './mtnTopics';
import * as rssSources from './rssSources';
import * as significantTopics from './significantTopics';

it('offers the nine tables themselves, and nothing else', () => {
  const tables = Object.entries({
    ...filings,
    ...headlineTopicLabels,
    ...headlineTopics,
    ...mtnTopics,
    ...rssSources,
    ...significantTopics,
  });
  const offered = new Map(Object.entries(codes));
  expect([offered.size, tables.length]).toEqual([9, 9]);
  tables.forEach(([name, table]) => expect(offered.get(name)).toBe(table));
});

it.each([
  ['HeadlineTopicsCode', 1034, 'PRESS'],
  ['ReutersFilingCategories', 62, '64'],
  ['ReutersFilingFormat', 9, 'delta.pdf'],
  ['RssSourceCode', 17, 'prnewswire.com'],
  ['SignificantTopicsCode', 43, '283'],
] as const)('%s has %i different values, up to "%s"', (name, count, last) => {
  const values = Object.values(codes[name]);
  expect([values.length, new Set(values).size, values.at(-1)]).toEqual([count, count, last]);
});

it('numbers the filing categories without "4" and "5"', () => {
  const values = Object.values(codes.ReutersFilingCategories);
  expect(values).toEqual(values.map((_, index) => String(index + (index < 3 ? 1 : 3))));
});

it('names each headline topic by its code, the subjects in the order of their texts', () => {
  const values = Object.values(codes.HeadlineTopicsCode);
  expect(Object.keys(codes.HeadlineTopicsCode)).toEqual(values);
  const subjects = values.slice(0, values.indexOf('ZNC') + 1);
  expect(subjects).toHaveLength(729);
  expect(subjects).toEqual([...subjects].sort());
});

it.each([
  ['MtnTopicLabel', 'MtnTopicsCode'],
  ['ReutersNewsTopicLabel', 'HeadlineTopicsCode'],
  ['SigTopicsCodesToLabel', 'SignificantTopicsCode'],
] as const)('%s answers the codes of %s, and no other text', (labelTable, codeTable) => {
  const labels: Record<string, string> = codes[labelTable];
  expect(Object.keys(labels).sort()).toEqual(Object.values(codes[codeTable]).sort());
  ['constructor', 'toString', '__proto__'].forEach(text => expect(labels[text]).toBeUndefined());
});

it('gives each headline topic a name, which only four pairs share', () => {
  const entries = Object.entries(codes.ReutersNewsTopicLabel);
  const unnamed = entries.filter(([code, label]) => label === code || !/^\S.*\S$/.test(label));
  expect(unnamed.map(([code]) => code)).toEqual(['G20', 'G7', 'G8']);
  const labels = entries.map(([, label]) => label);
  const shared = labels.filter((label, index) => labels.indexOf(label) !== index);
  expect(shared).toEqual(['Aluminum', 'Coal', 'Renewable Energy', 'Georgia']);
});
