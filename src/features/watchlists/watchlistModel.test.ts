/*
 * Tests the pure functions that turn one watchlist into another, along with the helpers for moves,
 * groups, sections and the active item. Most cases start from one frozen watchlist, and
 * `describeAll` writes a result as a single line, so that a case shows the effect on all groups
 * and not just on the one addressed. The fixture itself reads `ABCD | DACB u:AC g:BD | ABCD u:ABCD
 * | ABCD`. Other tests compare by identity, since callers can rely on untouched records staying
 * the same objects.
 */
import { TableGroupType } from '../../core/model/dataModel';
import type { UlmDataRow } from '../../data/engine/dataItems';
import { moveItem } from '../../design/reorder/moveItem';
import type { Watchlist } from '../../services/watchlists';
import {
  getInitialSectionCollapsedState,
  updateSectionCollapsedState,
} from './sectionCollapsedState';
import {
  createGroupByColumn,
  createMYDWatchlistGroup,
  createMYDWatchlistGroupByTickersList,
  createTableGroupBy,
  moveGroupSection,
} from './tableGroups';
import { applyMove, toMove } from './moves';
import * as model from './watchlistModel';
import { getReorderedSections } from './watchlistSections';
import { getActiveItem } from './watchlistsSelectors';

afterEach(() => jest.restoreAllMocks());

const groupKey = 'custom';

/**
 * Goes down into arrays and objects before it freezes the value itself, so the value must have no
 * cycles. In a module, which runs in strict mode, a write to a frozen object throws, and a
 * function that changes its input fails at once.
 */
const freeze = <T extends object>(value: T): T => {
  Object.values(value).forEach(part => typeof part === 'object' && part && freeze(part));
  return Object.freeze(value);
};

/** Its own group, a second tickers list and a group by column. Frozen: nothing may change it. */
const watchlist: Watchlist = freeze(
  model.addGroupByColumnToToWatchlist({
    group: { value: 'sector', title: 'Sector' },
    watchlist: {
      title: 'Mine',
      ULXs: [...'ABCD'],
      groups: [
        {
          ...createMYDWatchlistGroupByTickersList('custom', 'Mine', [...'DACB']),
          sections: [
            { key: 'unclassified', title: 'Unclassified', ULXs: [...'AC'] },
            { key: 'g', title: 'G', ULXs: [...'BD'] },
          ],
        },
        createMYDWatchlistGroupByTickersList('other', '', [...'ABCD']),
      ],
    },
  }),
);
/**
 * Aims at the first group, the tickers list with the sections `unclassified` and `g`.
 */
const target = { watchlist, groupKey };

/** The tickers, then each group: its order, and its sections by the first letter of their keys. */
const describeAll = ({ ULXs, groups }: Watchlist) =>
  [
    ULXs.join(''),
    ...groups.map(({ ULXsOrder, sections }) =>
      [
        ULXsOrder.join(''),
        ...sections.map(one => `${one.key[0]}:${one.ULXs?.join('') ?? one.title}`),
      ].join(' '),
    ),
  ].join(' | ');

// The index counts in the old order: B at 3 goes behind C, and as its own old place closes up, it
// ends at position 2. Null and undefined mean the end, 9 is cut down to the end, and -1 counts
// from the end as in `slice`.
it.each([
  ['B', 3, 'ACBD'],
  ['B', 0, 'BACD'],
  ['B', undefined, 'ACDB'],
  ['B', null, 'ACDB'],
  ['A', 9, 'BCDA'],
  ['A', -1, 'BCAD'],
  ['E', 1, 'AEBCD'],
])('puts %s into ABCD at %s: %s', (ULX, index, order) =>
  expect(model.getULXsOrderArray([...'ABCD'], [ULX], index).join('')).toBe(order),
);

// A drag is replayed relative to neighbours, not as a pair of indexes. Moved down from 1 to 3, B
// came to stand behind D, so in DXCBA it goes right behind D: DBXCA. Moved up from 3 to 1, D came
// to stand before B, so CBAD becomes CDBA. If the nearest neighbour has gone, the next one counts,
// as in AXB, where A goes behind B because C is missing.
it.each([
  // In the list that the user has seen, and in newer ones.
  ['ABCD', 0, 2, 'ABCD', 'BCAD'],
  ['ABCD', 3, 1, 'CBAD', 'CDBA'],
  ['ABCD', 1, 3, 'DXCBA', 'DBXCA'],
  // Its neighbours have gone, or it has.
  ['ABCD', 0, 2, 'AXB', 'XBA'],
  ['ABCD', 0, 3, 'AX', 'XA'],
  ['ABCD', 0, 2, 'BCD', 'BCD'],
  // Let go where it was lifted.
  ['ABCD', 1, 1, 'DCBA', 'DCBA'],
])('dragged in %s from %i to %i, in %s it leads to %s', (seen, from, to, newest, expected) => {
  // `toMove` gets the list as it is after the drag, together with both indexes.
  const items = moveItem(
    [...seen].map(id => ({ id })),
    from,
    to,
  );
  expect(applyMove([...newest], toMove({ items, from, to })).join('')).toBe(expected);
});

// The results are computed while the table is built, so a function that throws stops the whole
// file and not just its own case. In the first case C and E go to index 2 of DACB: DA stays in
// front, CE follows, and of the rest CB only B is left, which gives DACEB. The other groups gain E
// at their end, as C is already there. In the second case the target is a group by column, where
// only the newcomer E takes the index and C keeps its place.
it.each([
  [
    'moves and adds',
    model.dropTickerIdsToWatchlist({
      ...target,
      ULXs: [...'CE'],
      sectionKey: 'g',
      ULXsOrderInsertIndex: 2,
    }),
    'ABCDE | DACEB u:A g:BDCE | ABCDE u:ABCDE | ABCDE',
  ],
  [
    'adds at a place of a group by column',
    model.dropTickerIdsToWatchlist({
      watchlist,
      groupKey: 'sector',
      ULXs: [...'CE'],
      ULXsOrderInsertIndex: 0,
    }),
    'ABCDE | DACBE u:ACE g:BD | ABCDE u:ABCDE | EABCD',
  ],
  [
    'drops into a section that is gone',
    model.dropTickerIdsToWatchlist({ ...target, ULXs: ['A'], sectionKey: 'x' }),
    'ABCD | DCBA u:C g:BD | ABCD u:ABCD | ABCD',
  ],
  [
    'removes tickers',
    model.removeTickerIdsFromWatchlist({ watchlist, ULXs: [...'AB'] }),
    'CD | DC u:C g:D | CD u:CD | CD',
  ],
  [
    'orders tickers',
    model.setWatchlistGroupTickerOrder({ ...target, ULXsOrder: [...'BADC'] }),
    'ABCD | BADC u:AC g:BD | ABCD u:ABCD | ABCD',
  ],
  [
    'adds a filled section',
    model.addWatchlistGroupSection({
      ...target,
      sectionKey: 'n',
      sectionTitle: 'N',
      ULXs: ['A'],
      insertAfterSectionKey: 'unclassified',
    }),
    'ABCD | DCBA u:C n:A g:BD | ABCD u:ABCD | ABCD',
  ],
  [
    'removes a section',
    model.removeGroupSectionFromWatchlist({ ...target, sectionKey: 'g' }),
    'ABCD | DACB u:ACBD | ABCD u:ABCD | ABCD',
  ],
  [
    'names a new section of a group by column',
    model.setWatchlistGroupSectionTitle({
      watchlist,
      groupKey: 'sector',
      sectionKey: 'x',
      title: 'X',
    }),
    'ABCD | DACB u:AC g:BD | ABCD u:ABCD | ABCD x:X',
  ],
  [
    'names no new section of a tickers list',
    model.setWatchlistGroupSectionTitle({ ...target, sectionKey: 'x', title: 'X' }),
    describeAll(watchlist),
  ],
  [
    'removes a group',
    model.removeGroupFromWatchlist({ watchlist, groupKey: 'other' }),
    'ABCD | DACB u:AC g:BD | ABCD',
  ],
])('%s', (_, result, description) => expect(describeAll(result)).toBe(description));

it('gives back the very watchlist when it refuses, and keeps the records that it leaves alone', () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  // The orders fail for different reasons: ABC lacks D, ABCDE has a stranger, and ABCC has the
  // right length but repeats C.
  for (const result of [
    model.dropTickerIdsToWatchlist({ ...target, ULXs: [] }),
    model.removeGroupSectionFromWatchlist({ ...target, sectionKey: 'unclassified' }),
    model.removeGroupFromWatchlist(target),
    ...['ABC', 'ABCDE', 'ABCC'].map(order =>
      model.setWatchlistGroupTickerOrder({ ...target, ULXsOrder: [...order] }),
    ),
  ]) {
    expect(result).toBe(watchlist);
  }
  // Only the three orders are reported. The other refusals are silent.
  expect(error).toHaveBeenCalledTimes(3);

  // A is already in the watchlist, so only the first group has work to do. The section that A does
  // not touch and the whole second group must be the same objects as before.
  const { groups } = model.dropTickerIdsToWatchlist({ ...target, ULXs: ['A'] });
  expect(groups[0].sections[1]).toBe(watchlist.groups[0].sections[1]);
  expect(groups[1]).toBe(watchlist.groups[1]);
});

it('gives each new section a key of its own, and an order that puts it last', () => {
  const addTo = (given: Watchlist) =>
    model.addWatchlistGroupSection({ watchlist: given, groupKey, sectionTitle: 'N' });
  const getLastKey = ({ groups }: Watchlist) => groups[0].sections[2].key;
  // The key `gone` belongs to no section. It is kept in the order all the same, and the new key
  // goes behind it.
  const ordered = model.setWatchlistGroupSectionOrder({ ...target, sectionsOrder: ['g', 'gone'] });
  const [one, two] = [addTo(watchlist), addTo(ordered)];
  expect(getLastKey(one)).not.toBe(getLastKey(two));
  expect(model.updateWatchlistSectionsOrderOnAddNewGroup(watchlist, one)).toEqual([
    'unclassified',
    'g',
    getLastKey(one),
  ]);
  expect(model.updateWatchlistSectionsOrderOnAddNewGroup(ordered, two)).toEqual([
    'g',
    'gone',
    getLastKey(two),
  ]);
  // There is no new key in either call: the first differs only in its order, and the second has no
  // group left to look into.
  expect(model.updateWatchlistSectionsOrderOnAddNewGroup(watchlist, ordered)).toBeUndefined();
  expect(
    model.updateWatchlistSectionsOrderOnAddNewGroup(watchlist, { ...one, groups: [] }),
  ).toBeUndefined();
});

it('groups rows by a column: whole numbers first, and what is no text as unclassified', () => {
  const rows = ['Oil', '', '20', 5, '07', '3', 'Oil'].map(
    (value, index) => ({ id: `${index}`, sector: { value } }) as unknown as UlmDataRow,
  );
  const group = createGroupByColumn({ value: 'sector' }, rows);
  const getTitles = ({ sections }: typeof group) => sections.map(({ title }) => title).join();
  // The sections come in the order that JavaScript gives to the keys of an object: whole numbers
  // ascending, then the rest as they first appeared. 07 does not count as a whole number because
  // of its leading zero, so it stays behind Oil. The number 5 gets no section of its own, as only
  // text does.
  expect(getTitles(group)).toBe('3,20,Oil,Unclassified,07');
  // A target of -1 is the last place.
  expect(getTitles(moveGroupSection(group, 0, -1))).toBe('20,Oil,Unclassified,07,3');
  expect(getTitles(moveGroupSection(group, 3, 1))).toBe('3,Unclassified,20,Oil,07');

  // Holds just the first two rows, and the tickers list takes its securities from this map.
  const byULX = new Map(rows.slice(0, 2).map(row => [row.id, row]));
  expect(createTableGroupBy({ type: TableGroupType.TICKERS_LIST, value: '' }, byULX)).toMatchObject(
    { key: 'custom', sections: [{ key: 'unclassified', ULXs: ['0', '1'] }] },
  );
  expect(
    createMYDWatchlistGroup({ type: TableGroupType.COLUMN, id: 'c', value: 'sector', ULXs: ['A'] }),
  ).toMatchObject({
    key: 'c',
    columnKey: 'sector',
    title: '',
    ULXsOrder: ['A'],
    sections: [{ key: 'unclassified' }],
  });
});

it('finds the watchlist to show, orders sections and remembers which are collapsed', () => {
  const items = ['a', 'b'].map(id => ({ id, label: id }));
  const stored = { id: 'b', label: 'Old' };
  // A stored item whose id still exists is returned as stored, with its label Old and not the b of
  // the list. If the id is gone the first item is used, and with no items there is none.
  expect([
    getActiveItem(items, stored),
    getActiveItem([items[0]], stored),
    getActiveItem([], stored),
  ]).toEqual([stored, items[0], undefined]);

  const sections = [...'acb'].map(key => ({ key, title: key }));
  // The order names b and a but not c, and a section that is not named goes to the end.
  expect(getReorderedSections(sections, [...'ba']).map(({ key }) => key)).toEqual([...'bac']);

  const config = { sectionsCollapsedState: getInitialSectionCollapsedState(sections) };
  const collapse = (sectionId: string) =>
    updateSectionCollapsedState(config, { sectionId, collapsed: true }).map(one => one.collapsed);
  // `config` is not changed by a call, so c is open again in the second one. The unknown x is
  // appended as a fourth entry and not ignored.
  expect(collapse('c')).toEqual([false, true, false]);
  expect(collapse('x')).toEqual([false, false, false, true]);
});
