import { createContext } from 'react';

/** False in a page of a `TabsContainer` that is neither the current one nor being swiped to. */
export const PageShownContext = createContext(true);
