import { from, toArray } from 'rxjs';
import {
  extendULXsList,
  getVirtualItems,
  withVirtualULXsData,
  withWSVirtualULXs,
} from './virtualRecords';
import type { WSULXDataItem } from './wireFormats';

const HUFKRW = 'fx-mbj0ff';
const USDKRW = 'fx-c4u6vv';
const USDHUF = 'fx-2botqg';
const EURKRW = 'fx-ea03sm';

it('asks for the components in place of a virtual ticker', () => {
  expect(extendULXsList([HUFKRW])).toEqual([USDKRW, USDHUF]);
  expect(extendULXsList([USDHUF, HUFKRW, USDHUF])).toEqual([USDHUF, USDKRW]);
});

describe('a virtual record', () => {
  const keys = ['p_l', 't_n', 'vol'].map(key => ({ key }));
  const getRecord = (krw: unknown, huf: unknown) =>
    withVirtualULXsData(
      getVirtualItems([HUFKRW]),
      keys,
    )({ ULX: { [USDKRW]: { p_l: krw }, [USDHUF]: { p_l: huf } } }).ULX[HUFKRW];

  it('has the price that follows from the components', () =>
    expect(getRecord({ value: 1350, date: '2 May' }, { value: 360, date: '1 May' })).toEqual({
      id: HUFKRW,
      p_l: { value: 3.75, date: '2 May' },
      t_n: 'Hungarian Forint / South Korean Won',
      vol: null,
    }));

  it.each([{ value: 0 }, { value: null }, { error: {} }, null, undefined])(
    'has no price over %p',
    huf => expect(getRecord({ value: 1350 }, huf).p_l).toBeNull(),
  );
});

it('follows quotes of components with quotes of what is made of them', () => {
  const quote = (id: string, marketPrice: number, preVolume: number | null = null) =>
    ({ id, marketPrice, preVolume, period: 'market' }) as WSULXDataItem;
  const seen: unknown[] = [];
  from([
    quote(USDKRW, 1350),
    quote(USDHUF, 360, 0),
    quote('fx-os2dsy', 1.1),
    quote(USDKRW, 1440, 5),
  ])
    .pipe(withWSVirtualULXs([EURKRW, HUFKRW]), toArray())
    .subscribe(quotes => seen.push(...quotes.map(q => [q.id, q.marketPrice, q.preVolume])));
  expect(seen).toEqual([
    [USDKRW, 1350, null],
    [USDHUF, 360, 0],
    [HUFKRW, 3.75, null],
    ['fx-os2dsy', 1.1, null],
    [EURKRW, expect.closeTo(1485, 9), null],
    [USDKRW, 1440, 5],
    [EURKRW, expect.closeTo(1584, 9), null],
    // Five by none is not finite.
    [HUFKRW, 4, null],
  ]);
});
