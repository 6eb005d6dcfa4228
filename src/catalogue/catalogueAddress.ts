import type { CatalogueAddress } from './addressTypes';

/** Phones have no address: the catalogue is opened from the app. */
export const readCatalogueAddress = (): CatalogueAddress | undefined => undefined;
