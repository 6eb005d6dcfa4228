/**
 * Runs inside the page: no link takes the frame anywhere, which would also add to the browser's
 * history. A link to another place of the page scrolls there, and every other is told to the app.
 */
const REPORT_LINKS = `
window.addEventListener('click', function (event) {
  var link = event.target.closest && event.target.closest('a[href]');
  if (!link) return;
  event.preventDefault();
  var address = new URL(link.getAttribute('href'), document.baseURI).href;
  var parts = address.split('#');
  if (parts.length === 1 || parts[0] !== document.baseURI) {
    parent.postMessage({ link: address }, '*');
    return;
  }
  var name = decodeURIComponent(parts[1]);
  var place = document.getElementById(name) || document.getElementsByName(name)[0];
  if (place) scrollBy(0, place.getBoundingClientRect().top);
  else if (name === '' || name === 'top') scrollTo(0, 0);
}, true);
`;

/** The markup of a page, fetched without cookies, with a script that runs before all its own. */
export const fetchSandboxedPage = async (address: string, script: string, signal: AbortSignal) => {
  const response = await fetch(address, { credentials: 'omit', signal });
  if (!response.ok) throw new Error(`The page was answered with ${response.status}`);
  // A document made this way runs nothing and loads nothing.
  const page = new DOMParser().parseFromString(await response.text(), 'text/html');
  const base = Object.assign(page.createElement('base'), { href: response.url });
  const scripts = [REPORT_LINKS, script].map(text =>
    Object.assign(page.createElement('script'), { text }),
  );
  page.head.prepend(base, ...scripts);
  return page.documentElement.outerHTML;
};

/** The link that a message from inside such a page reports. The page can send anything. */
export const getReportedLink = (message: unknown) => {
  const link = (message as { link?: unknown } | null | undefined)?.link;
  return typeof link === 'string' ? link : undefined;
};
