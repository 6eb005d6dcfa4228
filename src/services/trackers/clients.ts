import { BUILD_MODE } from '../environment';
import type {
  AnalyticsClient,
  CrashReportClient,
  MonitoringClient,
  UserPropertiesClient,
} from './clients.types';
import { recorder } from './recorder';
import { withoutTokens } from './withoutTokens';

/*
 * A vendor's package starts work as soon as it is loaded, so each is loaded only with its key set.
 * Expo finds the build's settings only where they stand in full.
 */
const MIXPANEL_TOKEN = process.env.EXPO_PUBLIC_MIXPANEL_TOKEN;
const MIXPANEL_SERVER_URL = process.env.EXPO_PUBLIC_MIXPANEL_SERVER_URL;
const SENTRY_DSN = process.env.EXPO_PUBLIC_SENTRY_DSN;
const DATADOG_CLIENT_TOKEN = process.env.EXPO_PUBLIC_DATADOG_CLIENT_TOKEN;
const DATADOG_RUM_APPLICATION_ID = process.env.EXPO_PUBLIC_DATADOG_RUM_APPLICATION_ID;
const USER_PROPERTIES_URL = process.env.EXPO_PUBLIC_USER_PROPERTIES_URL;

/** Tests have no keys, and get the recorder in the place of every tracker. */
const standIn = process.env.NODE_ENV === 'test' ? recorder : undefined;

const createAnalyticsClient = (token: string): AnalyticsClient => {
  const { Mixpanel } = require('mixpanel-react-native') as typeof import('mixpanel-react-native');
  const client = new Mixpanel(token, true);
  return {
    start: async () => {
      await client.init();
      if (MIXPANEL_SERVER_URL) client.setServerURL(MIXPANEL_SERVER_URL);
    },
    identify: userId => client.identify(userId),
    becomeAnonymous: () => {
      // Without it the id would still be that of the user who has just signed out.
      client.reset();
      return client.getDistinctId();
    },
    setProfile: properties => client.getPeople().set(properties),
    track: (event, properties) => client.track(event, properties),
  };
};

const clean = <T extends object>(record: T): T =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]: [string, unknown]) => [
      key,
      typeof value === 'string' ? withoutTokens(value) : value,
    ]),
  ) as T;

const createCrashReportClient = (dsn: string): CrashReportClient => {
  const Sentry = require('@sentry/react-native') as typeof import('@sentry/react-native');
  return {
    start: environment =>
      Sentry.init({
        dsn,
        environment,
        beforeBreadcrumb: crumb => ({ ...clean(crumb), data: crumb.data && clean(crumb.data) }),
        beforeSend: ({ sdkProcessingMetadata, ...event }) => ({
          ...(JSON.parse(withoutTokens(JSON.stringify(event))) as typeof event),
          // Never sent, and full of circles.
          sdkProcessingMetadata,
        }),
      }),
    setContext: Sentry.setContext,
    setUser: Sentry.setUser,
    addBreadcrumb: Sentry.addBreadcrumb,
    captureMessage: (message, context) => {
      Sentry.captureMessage(message, { extra: context });
    },
    captureException: (error, context) => {
      Sentry.captureException(error, { extra: context });
    },
    wrap: root => Sentry.wrap(root),
  };
};

const createMonitoringClient = (
  clientToken: string,
  applicationId: string,
  environment: string,
): MonitoringClient => {
  const { CoreConfiguration, DdRum, DdSdkReactNative, TrackingConsent } =
    require('@datadog/mobile-react-native') as typeof import('@datadog/mobile-react-native');
  return {
    start: sessionSampleRate =>
      DdSdkReactNative.initialize(
        new CoreConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
          rumConfiguration: {
            applicationId,
            trackInteractions: true,
            trackResources: true,
            trackErrors: true,
            sessionSampleRate,
            // The address of a request cannot be changed here: one with tokens is left out.
            resourceEventMapper: event => {
              const address = event.resourceContext?.responseURL ?? '';
              return withoutTokens(address) === address ? event : null;
            },
            errorEventMapper: event => ({
              ...event,
              message: withoutTokens(event.message),
              stacktrace: withoutTokens(event.stacktrace),
            }),
          },
        }),
      ),
    setUser: ({ id, name, email, ...extraInfo }) => {
      // The monitor knows no user without an id, so the anonymous one gets this.
      const user = { id: String(id ?? 'anonymous'), name: String(name), email: String(email) };
      void DdSdkReactNative.setUserInfo({ ...user, extraInfo }).catch(() => undefined);
    },
    trackViews: navigator => {
      let shown: string | undefined;
      const trackView = () => {
        const route = navigator.getCurrentRoute();
        if (!route || route.key === shown) return;
        shown = route.key;
        void DdRum.startView(route.key, route.name).catch(() => undefined);
      };
      navigator.addListener('state', trackView);
      if (navigator.isReady()) trackView();
    },
  };
};

/** Needs no vendor's package: whoever keeps the users' properties is told them by one call. */
const createUserPropertiesClient = (address: string): UserPropertiesClient => {
  let userId: string | null = null;
  return {
    setUserId: async id => {
      userId = id;
    },
    setUserProperties: async properties => {
      await fetch(address, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        body: JSON.stringify({ userId, properties }),
      });
    },
  };
};

export const analyticsClient = MIXPANEL_TOKEN
  ? createAnalyticsClient(MIXPANEL_TOKEN)
  : standIn?.analyticsClient;

export const crashReportClient = SENTRY_DSN
  ? createCrashReportClient(SENTRY_DSN)
  : standIn?.crashReportClient;

export const monitoringClient =
  DATADOG_CLIENT_TOKEN && DATADOG_RUM_APPLICATION_ID && BUILD_MODE
    ? createMonitoringClient(DATADOG_CLIENT_TOKEN, DATADOG_RUM_APPLICATION_ID, BUILD_MODE)
    : standIn?.monitoringClient;

export const userPropertiesClient = USER_PROPERTIES_URL
  ? createUserPropertiesClient(USER_PROPERTIES_URL)
  : standIn?.userPropertiesClient;
