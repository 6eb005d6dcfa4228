/** Feeds send plain addresses, with a bare "|" at times, which phones refuse to open. */
export const fixNewsLink = (link: string) =>
  link.replace('http://', 'https://').replace('|', encodeURIComponent('|'));
