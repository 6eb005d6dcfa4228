import type { ComponentType } from 'react';

/*
 * What the app asks of each tracker. The wrappers know these clients alone, never a vendor's package.
 */

export type Properties = Record<string, unknown>;

export interface AnalyticsClient {
  start: () => Promise<void>;
  identify: (userId: string) => Promise<void>;
  /** Leaves the user behind and gives the new anonymous id. */
  becomeAnonymous: () => Promise<string>;
  setProfile: (properties: Properties) => void;
  track: (event: string, properties: Properties) => void;
}

export type RootWrapper = <P extends Record<string, unknown>>(
  root: ComponentType<P>,
) => ComponentType<P>;

export interface CrashReportClient {
  start: (environment: string) => void;
  setContext: (name: string, context: Properties) => void;
  setUser: (user: Properties) => void;
  addBreadcrumb: (breadcrumb: { category: string; message: string; level: 'log' }) => void;
  captureMessage: (message: string, context?: Properties) => void;
  captureException: (error: unknown, context?: Properties) => void;
  wrap: RootWrapper;
}

/** The part of the app's navigator that tells which screen shows. */
export interface ViewSource {
  isReady: () => boolean;
  getCurrentRoute: () => { key: string; name: string } | undefined;
  addListener: (event: 'state', listener: () => void) => () => void;
}

export interface MonitoringClient {
  start: (sessionSampleRate: number) => Promise<void>;
  setUser: (user: Properties) => void;
  trackViews: (navigator: ViewSource) => void;
}

export interface UserPropertiesClient {
  setUserId: (userId: string | null) => Promise<void>;
  setUserProperties: (properties: Properties) => Promise<void>;
}
