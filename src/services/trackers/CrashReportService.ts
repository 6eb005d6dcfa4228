import type { UserProfile } from '../../core/model/account';
import i18n from '../../core/texts';
import { BUILD_MODE } from '../environment';
import { parseErrorInfo, parseErrorMessage } from '../errors';
import { crashReportClient as client } from './clients';
import type { RootWrapper } from './clients.types';
import { ENVIRONMENT_LABEL, getIdentity, getLastLogin } from './identity';
import { quietly } from './quietly';

let isOn = false;

const buildReport = (failure: unknown) => {
  try {
    return { message: parseErrorMessage(failure), info: parseErrorInfo(failure) };
  } catch {
    return { message: i18n.t('errors:reporting_attributes_error') };
  }
};

/** Crash reporter. Off without its key and until `init`. */
export const CrashReportService = {
  /** Gives the wrapper for the app's root component. */
  init: (): RootWrapper => {
    if (!client) return root => root;
    try {
      client.start(ENVIRONMENT_LABEL);
      client.setContext('env', {
        buildMode: BUILD_MODE,
        appVersion: process.env.EXPO_PUBLIC_APP_VERSION,
      });
      isOn = true;
      return client.wrap;
    } catch {
      return root => root;
    }
  },

  identifyUser: (profile?: UserProfile) =>
    void quietly(() => {
      if (!isOn) return;
      const user = getIdentity(profile);
      client?.setUser({
        ...(user && { id: user.id }),
        email: user?.email ?? 'anonymous',
        name: user?.name ?? 'anonymous',
        work_place: user?.workPlace ?? null,
        registered: user?.registered ?? null,
        last_login: getLastLogin(),
      });
    }),

  sendReportLog: (message: string) =>
    void quietly(() => {
      if (isOn) client?.addBreadcrumb({ category: 'app', message, level: 'log' });
    }),

  /** Its own failure reaches the epic that called. */
  sendApiErrorReport: async (failure: unknown): Promise<void> => {
    if (!isOn) return;
    const { message, info } = buildReport(failure);
    client?.captureMessage(message, info);
  },

  /** For what could not be drawn, with the components that lead to it. */
  sendCrashReport: (error: unknown, componentStack?: string | null) =>
    void quietly(() => {
      if (isOn) client?.captureException(error, { componentStack });
    }),
};
