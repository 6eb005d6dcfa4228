import { useLayoutEffect, useState } from 'react';
import type { CellValue } from '../cellValue';
import type { DataProvider } from '../DataProvider';

/** One value of a provider, kept current. It stays with the arguments of its first call. */
export const useCellValue = (
  dataProvider: DataProvider<unknown, never>,
  dataId: string,
  context?: number,
): CellValue => {
  const [source] = useState({ dataProvider, dataId, context });
  const [value, setValue] = useState(() => (dataId ? dataProvider.getData(dataId, context) : ''));
  useLayoutEffect(() => {
    const { dataProvider, dataId, context } = source;
    if (!dataId) return;
    dataProvider.observe(dataId, setValue, context);
    // The value may have come since the first drawing, when nobody observed it.
    setValue(dataProvider.getData(dataId, context));
    return () => dataProvider.cancelObserve(dataId, context);
  }, [source]);
  return value;
};
