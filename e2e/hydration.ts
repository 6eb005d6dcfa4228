/**
 * Whether a body sent to "/keys" asks for the names of the alerts' securities. Every start sends
 * one, after it has looked up the watchlist "Tech", which has an alert too.
 */
export const isHydration = (body?: { keys?: { key: string }[] } | null) =>
  body?.keys?.map(({ key }) => key).join() === 't,t_n,f_curr_code';
