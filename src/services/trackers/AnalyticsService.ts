import type { UserProfile } from '../../core/model/account';
import { analyticsClient as client } from './clients';
import type { Properties } from './clients.types';
import { Event, type EventAction, type EventActionOrigin } from './events';
import { ENVIRONMENT_LABEL, getIdentity, getLastLogin } from './identity';
import { quietly } from './quietly';

const track = (event: Event, properties: Properties) =>
  void quietly(() => client?.track(event, properties));

/** Product analytics. Off without its key. */
export const AnalyticsService = {
  init: () => quietly(() => client?.start()),

  identifyUser: (profile?: UserProfile) =>
    quietly(async () => {
      if (!client) return;
      const user = getIdentity(profile);
      await client.identify(user?.id ?? (await client.becomeAnonymous()));
      client.setProfile(
        user
          ? {
              $email: user.email,
              $first_name: user.firstName,
              $last_name: user.lastName,
              $name: user.name,
              Env: ENVIRONMENT_LABEL,
              'Work Place': user.workPlace,
              Registered: user.registered,
              'Last login': getLastLogin(),
            }
          : {
              $email: 'anonymous',
              $name: 'anonymous',
              // With a "$" here, without one above: the reports know both.
              $env: ENVIRONMENT_LABEL,
              'Work Place': null,
              Registered: null,
              'Last login': getLastLogin(),
            },
      );
    }),

  trackEvent: (
    event: Event,
    action: EventAction,
    origin: EventActionOrigin,
    properties?: Properties,
  ) => track(event, { action, actionOrigin: `mobile ${origin}`, ...properties }),

  trackScreenView: (from: string, to: string, tab = 'NONE') =>
    track(Event.SCREEN_VIEW, { from, to, tab }),

  trackTabView: (screen: string, tab: string) =>
    AnalyticsService.trackScreenView(screen, screen, tab),
};
