import { getIsUlmDataSourceItem, type UlmDataSourceEntry } from '../catalogue/dataSourceItems';

/** The entry itself when it has several periods to choose from. */
export const getPeriodGroup = (entry: UlmDataSourceEntry) =>
  getIsUlmDataSourceItem(entry) && entry.subItems.length > 1 ? entry : undefined;

export const getNewColumn = (entry: UlmDataSourceEntry) =>
  getIsUlmDataSourceItem(entry) ? entry.subItems[0] : entry;
