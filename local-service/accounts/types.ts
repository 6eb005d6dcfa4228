import type { AlertDevice, AlertRecord, NotificationRecord } from '../../src/core/model/alerts';

/* The records that the service keeps. */

export interface WatchlistDocument {
  id: string;
  title: string;
  ULXs: string[];
  /** The app's own records, kept and returned word for word. */
  tickersListGroups: unknown[];
  columnGroups: unknown[];
  ownerId: string;
}

export interface WatchlistContainer {
  data: WatchlistDocument;
  ownershipType: 'owner' | 'follower';
  restrictionType: 'none';
}

/** A user with everything that belongs to them, so that nothing outlives a removed account. */
export interface Account {
  id: string;
  email: string;
  firstName: string;
  lastName: string;
  workPlace: string | null;
  authenticationType: 'email_password' | 'okta';
  createdAt: string;
  /** Absent for an account that signs in elsewhere. */
  passwordHash?: string;
  /** Set from the request of a password reset until the password has been changed. */
  resetCode?: string;
  /** In the user's order. */
  watchlists: WatchlistContainer[];
  alertsEnabled: boolean;
  devices: AlertDevice[];
  alerts: AlertRecord[];
  /** Newest first. */
  notifications: NotificationRecord[];
}
