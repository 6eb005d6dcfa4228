import type * as ColumnCatalogue from './columnCatalogue';

/** Builds the catalogue at the first call. An import would build it while the app starts. */
export const loadColumnCatalogue = (): typeof ColumnCatalogue => require('./columnCatalogue');
