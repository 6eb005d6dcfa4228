/* What the auth service keeps of a user, and what it is sent. */

/** The auth service's record, kept whole: it may hold more fields than the app reads. */
export interface UserProfile {
  id?: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  workPlace?: string;
  /** An `IdentityProvider` value. Only "email_password" accounts have a password of their own. */
  authenticationType?: string;
  createdAt?: string;
}

export interface SignInPayload {
  email: string;
  password: string;
  sessionSource: 'MOBILE';
}

export interface SignUpPayload {
  isTermsAccepted: boolean;
  source: string;
  email: string;
  lastName: string;
  firstName: string;
  password: string;
  sessionSource: 'MOBILE';
}

export interface SignUpUserInfoPayload {
  firstName: string;
  workPlace: string;
}

export interface UpdateProfilePayload {
  firstName: string;
  lastName: string;
  workPlace: string;
}

export interface UpdateEmailPayload {
  email: string;
  newEmail: string;
}

export interface UpdatePasswordPayload {
  /** The current one. */
  password: string;
  newPassword: string;
}

export interface RemoveAccountPayload {
  currentPassword: string;
}
