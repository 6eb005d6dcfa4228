import * as codes from './index';

it.each([
  'HeadlineTopicsCode',
  'MtnTopicsCode',
  'ReutersFilingCategories',
  'ReutersFilingFormat',
  'RssSourceCode',
  'SignificantTopicsCode',
] as const)('%s has no value twice', name => {
  const values = Object.values(codes[name]);
  expect(values.filter((value, index) => values.indexOf(value) !== index)).toEqual([]);
});

it('numbers the filing categories without "4" and "5"', () => {
  const values = Object.values(codes.ReutersFilingCategories);
  expect(values).toEqual(values.map((_, index) => String(index + (index < 3 ? 1 : 3))));
});

it('names each headline topic by its code, the subjects in the order of their texts', () => {
  const values = Object.values(codes.HeadlineTopicsCode);
  expect(Object.keys(codes.HeadlineTopicsCode)).toEqual(values);
  const subjects = values.slice(0, values.indexOf('ZNC') + 1);
  expect(subjects).toContain('ZNC');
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
