import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { ULX } from '../../../core/model/types';
import type { RootState } from '../../../core/store/rootState';
import type { UITableViewEntry } from '../../overview-tables';

type Tables = Record<string, Pick<UITableViewEntry, 'InitDataProvider' | 'BindDataProvider'>>;

export type TableProviders<T extends Tables> = {
  [Name in keyof T]: ReturnType<T[Name]['InitDataProvider']>;
};

/**
 * A provider for each table, fed from the store while the caller is mounted, whether or not the
 * tables are drawn. They are made once: another security needs another caller.
 */
export const useTableProviders = <T extends Tables>(tables: T, ULX: ULX) => {
  const store = useStore<RootState>();
  const [providers] = useState(() =>
    Object.fromEntries(
      Object.entries(tables).map(([name, table]) => [name, table.InitDataProvider(store, ULX)]),
    ),
  );
  useEffect(() => {
    const releases = Object.entries(tables).map(([name, table]) =>
      table.BindDataProvider(providers[name], store, ULX),
    );
    return () => releases.forEach(release => release());
  }, [providers, store, tables, ULX]);
  return providers as TableProviders<T>;
};
