import { lazy, Suspense } from 'react';

const ComponentCatalogue = lazy(async () => ({
  default: (await import('../../catalogue/ComponentCatalogue')).ComponentCatalogue,
}));

/** Its many stories are loaded when it is first opened. */
export const Catalogue = () => (
  <Suspense>
    <ComponentCatalogue />
  </Suspense>
);
