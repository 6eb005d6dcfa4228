import type { ValueOf } from './types';

/** The hosts that the app talks to: those of development, or the real ones. */
export const APIEnvironment = { QA: 'QA', PROD: 'PROD' } as const;
export type APIEnvironment = ValueOf<typeof APIEnvironment>;
