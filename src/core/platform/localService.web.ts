/** The local service serves the app too, so it answers on the page's own origin. */
export const LOCAL_SERVICE_URL = window.location.origin;
