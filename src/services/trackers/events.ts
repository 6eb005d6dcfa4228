import type { ValueOf } from '../../core/model/types';

/* The vocabulary of the product analytics. Its reports look for these very words. */

export const Event = {
  SCREEN_VIEW: 'Screen View',
  PERSONAL_ASSETS_ACTIONS: 'Personal Assets Actions',
  USER_ACTIONS: 'User Actions',
} as const;
export type Event = ValueOf<typeof Event>;

export const EventAction = {
  CREATE: 'create',
  DELETE: 'delete',
  SIGN_UP_START: 'sign-up-start',
  SIGN_UP_COMPLETE: 'sign-up-complete',
  ONBOARDING_SET_NAME: 'onboarding-set-name',
  ONBOARDING_SET_WORKPLACE: 'onboarding-set-workplace',
  SESSION_EXPIRED: 'session-expired',
  YES_REVIEW: 'yes-review',
  NO_WITHOUT_FEEDBACK: 'no-without-feedback',
} as const;
export type EventAction = ValueOf<typeof EventAction>;

export const EventActionOrigin = {
  TOP_BAR: 'top-bar',
  EMPTY_STATE: 'empty-state',
  MENU: 'menu',
  SIGN_UP: 'sign-up',
  API_REQUEST: 'api-request',
  ASK_FOR_REVIEW: 'ask-for-review',
} as const;
export type EventActionOrigin = ValueOf<typeof EventActionOrigin>;

export const EventAssetType = { WATCHLIST: 'watchlist' } as const;
export type EventAssetType = ValueOf<typeof EventAssetType>;
