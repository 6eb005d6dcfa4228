import { type ComponentType, memo } from 'react';
import type { Store } from 'redux';
import type { ULX } from '../../core/model/types';
import { getSecurityAnalysis, type RootState } from '../../core/store/rootState';
import type { OverviewData } from '../security/securityAnalysisSlice';
import type { DataProvider } from './DataProvider';
import { OverviewDataProvider } from './OverviewDataProvider';
import { OverviewTable, type TableTemplateProps } from './table/OverviewTable';
import type { ColumnHeader, TableLayoutBlock } from './table/tableLayout';

/** What the tables need of the store, which is handed in. */
export type TableStore = Pick<Store<RootState>, 'getState' | 'subscribe'>;

/** A provider that is fed with the overview. */
export type OverviewReader = DataProvider<unknown, OverviewData>;

/** One family of tables, as a page uses it. */
export interface UITableViewEntry<
  Provider extends OverviewReader = OverviewReader,
  Props = TableTemplateProps,
> {
  Template: ComponentType<Props>;
  /** A new provider, with what the store holds about this security. */
  InitDataProvider: (store: TableStore, ULX: ULX) => Provider;
  /** Feeds the provider, at once and from then on, until the returned function is called. */
  BindDataProvider: (provider: OverviewReader, store: TableStore, ULX: ULX) => () => void;
  /** What the page must request. */
  Keys: readonly string[];
}

/** The slice serves the page in front, so it may hold another security. */
const getOwnOverview = (store: TableStore, ULX: ULX) => {
  const { overviewData } = getSecurityAnalysis(store.getState());
  return overviewData[0]?.id === ULX ? overviewData : undefined;
};

const bindDataProviderToStore: UITableViewEntry['BindDataProvider'] = (provider, store, ULX) => {
  const handOver = () => {
    const data = getOwnOverview(store, ULX);
    if (data) provider.updateData(data);
  };
  handOver();
  return store.subscribe(handOver);
};

/** The registry entry of a family that brings its own template. */
export const createCustomTableView = <Provider extends OverviewReader, Props>(family: {
  Template: ComponentType<Props>;
  keys: readonly string[];
  createProvider: (data: OverviewData) => Provider;
}): UITableViewEntry<Provider, Props> => ({
  Template: family.Template,
  InitDataProvider: (store, ULX) => family.createProvider(getOwnOverview(store, ULX) ?? []),
  BindDataProvider: bindDataProviderToStore,
  Keys: family.keys,
});

type TableTemplate = { columnHeaders?: readonly ColumnHeader[] } & (
  { layout: TableLayoutBlock } | { layouts: { base: TableLayoutBlock } }
);

/** The registry entry of a family with a fixed layout. */
export const createTableView = (
  template: TableTemplate,
  keys: readonly string[],
  createProvider = (data: OverviewData) => new OverviewDataProvider(data, keys),
): UITableViewEntry<OverviewDataProvider> => {
  const layout = 'layout' in template ? template.layout : template.layouts.base;
  const Template = (props: TableTemplateProps) => (
    <OverviewTable {...props} columnHeaders={template.columnHeaders} layout={layout} />
  );
  return createCustomTableView({ Template: memo(Template), keys, createProvider });
};
