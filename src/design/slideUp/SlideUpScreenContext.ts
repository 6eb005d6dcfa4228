import { createContext } from 'react';

/** Whether a `SlideUp` is the content of a screen of its own, which a swipe closes. */
export const SlideUpScreenContext = createContext(false);
