import { isProd } from '../environment';
import type {
  AnalyticsClient,
  CrashReportClient,
  MonitoringClient,
  UserPropertiesClient,
} from './clients.types';

export interface TrackerLogEntry {
  tracker: 'analytics' | 'crashReport' | 'monitoring' | 'userProperties';
  call: string;
  values: unknown[];
}

/*
 * Stands in for the trackers while the app is developed and tested, and keeps what they would have
 * got. Browser tests read it from `window.trackerLog`.
 */
const trackerLog: TrackerLogEntry[] = [];

const recordAs =
  (tracker: TrackerLogEntry['tracker']) =>
  (call: string) =>
  (...values: unknown[]) => {
    trackerLog.push({ tracker, call, values });
  };

const createRecorder = () => {
  Object.assign(globalThis, { trackerLog });
  const analytics = recordAs('analytics');
  const crashReport = recordAs('crashReport');
  const monitoring = recordAs('monitoring');
  const userProperties = recordAs('userProperties');

  const analyticsClient: AnalyticsClient = {
    start: async () => analytics('start')(),
    identify: async userId => analytics('identify')(userId),
    becomeAnonymous: async () => 'anonymous-id',
    setProfile: analytics('setProfile'),
    track: analytics('track'),
  };
  const crashReportClient: CrashReportClient = {
    start: crashReport('start'),
    setContext: crashReport('setContext'),
    setUser: crashReport('setUser'),
    addBreadcrumb: crashReport('addBreadcrumb'),
    captureMessage: crashReport('captureMessage'),
    captureException: crashReport('captureException'),
    wrap: root => root,
  };
  const monitoringClient: MonitoringClient = {
    start: async rate => monitoring('start')(rate),
    setUser: monitoring('setUser'),
    trackViews: () => monitoring('trackViews')(),
  };
  const userPropertiesClient: UserPropertiesClient = {
    setUserId: async userId => userProperties('setUserId')(userId),
    setUserProperties: async properties => userProperties('setUserProperties')(properties),
  };
  return { analyticsClient, crashReportClient, monitoringClient, userPropertiesClient };
};

/** Absent in a production build: nothing is kept there. */
export const recorder = isProd ? undefined : createRecorder();
