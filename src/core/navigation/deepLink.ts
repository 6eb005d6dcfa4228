export interface DeepLink {
  scheme: string;
  /** The first part, which says what the link is about, such as "security". */
  section: string;
  path: string[];
  /** In the order of the link. A key may come more than once. */
  query: [key: string, value: string][];
}

const decodeValue = (text: string) => decodeURIComponent(text.replace(/\+/g, ' '));

/**
 * Takes a link of the app apart, such as "ulmara://security/eq-m36fk8/news?a=1". Script engines
 * disagree about addresses of unknown schemes, so none is asked. Unreadable text gives nothing.
 */
export const parseDeepLink = (link?: string | null): DeepLink | undefined => {
  const match = /^([a-z][a-z\d+.-]*):\/\/([^/?#]*)([^?#]*)(?:\?([^#]*))?/i.exec(link ?? '');
  if (!match) return undefined;
  const [, scheme, section, path, query = ''] = match;
  try {
    return {
      scheme: scheme.toLowerCase(),
      section,
      path: path.split('/').slice(1).map(decodeURIComponent),
      query: query
        .split('&')
        .filter(Boolean)
        .map(pair => {
          const [key, ...value] = pair.split('=');
          return [decodeValue(key), decodeValue(value.join('='))];
        }),
    };
  } catch {
    return undefined;
  }
};
