/** The scheme of the app's own links. */
export const SCHEME = 'ulmara';

/** What a link is about: its first part. */
export const SECTIONS = { SSO: 'sso', SECURITY: 'security' } as const;

export const DEEP_LINKS = {
  /** Where a single sign-on returns. */
  SSO: `${SCHEME}://${SECTIONS.SSO}`,
  SECURITY_ANALYSIS: `${SCHEME}://${SECTIONS.SECURITY}/:ULX`,
} as const;
