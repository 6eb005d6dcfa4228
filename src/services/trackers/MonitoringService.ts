import type { UserProfile } from '../../core/model/account';
import { isProd } from '../environment';
import { monitoringClient as client } from './clients';
import type { ViewSource } from './clients.types';
import { ENVIRONMENT_LABEL, getIdentity, getLastLogin } from './identity';
import { quietly } from './quietly';

/** Per cent of the sessions that are recorded. */
const SAMPLE_RATE = isProd ? 1 : 100;

let isOn = false;
let tracked: ViewSource | undefined;

/** Records how the app is used. Off without its keys and until it has started. */
export const MonitoringService = {
  init: () =>
    quietly(async () => {
      if (!client) return;
      await client.start(SAMPLE_RATE);
      isOn = true;
    }),

  identifyUser: (profile?: UserProfile) =>
    quietly(() => {
      if (!isOn) return;
      const user = getIdentity(profile);
      client?.setUser(
        user
          ? {
              email: user.email,
              id: user.id,
              'Work Place': user.workPlace,
              name: user.name,
              'Last login': getLastLogin(),
              Env: ENVIRONMENT_LABEL,
              Registered: user.registered,
            }
          : {
              registered: null,
              name: 'anonymous',
              email: 'anonymous',
              'Work Place': null,
              'Last login': getLastLogin(),
            },
      );
    }),

  /** Called at every render of the app's root: the monitor may start after the first. */
  viewNavigationTracking: (navigator: ViewSource) =>
    void quietly(() => {
      if (!isOn || navigator === tracked) return;
      tracked = navigator;
      client?.trackViews(navigator);
    }),
};
