/** In the browser `?link=ulmara://…` in the page's address stands for the link that opened the app. */
export const getLaunchLink = async () => new URLSearchParams(window.location.search).get('link');
