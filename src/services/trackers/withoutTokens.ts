/*
 * Two addresses carry tokens in their query: the link that signs the web app in, and the one by
 * which a single sign-on returns.
 */
const TOKEN_QUERY = /(\/authentication\/autologin|ulmara:\/\/sso)([^\s?"'#]*)\?[^\s"'\\]*/gi;

/** A text as the trackers may see it. */
export const withoutTokens = (text: string) => text.replace(TOKEN_QUERY, '$1$2');
