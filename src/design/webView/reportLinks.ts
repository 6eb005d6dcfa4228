/**
 * Runs inside a page that is locked. A link to another place of the page scrolls there, and the
 * address of every other is handed to `send`. So a link that the user presses differs from an
 * address that the page goes to by itself, of which Android's web view tells nothing else. It may run
 * twice in a page: the first to hear of a press has prevented it.
 */
export const reportLinks = (send: string) => `
window.addEventListener('click', function (event) {
  var link = event.target.closest && event.target.closest('a[href]');
  if (!link || event.defaultPrevented) return;
  event.preventDefault();
  if (!event.isTrusted) return;
  var address = new URL(link.getAttribute('href'), document.baseURI).href;
  var parts = address.split('#');
  if (parts.length === 1 || parts[0] !== document.baseURI.split('#')[0]) {
    ${send}(address);
    return;
  }
  var name = decodeURIComponent(parts[1]);
  var place = document.getElementById(name) || document.getElementsByName(name)[0];
  if (place) scrollBy(0, place.getBoundingClientRect().top);
  else if (name === '' || name === 'top') scrollTo(0, 0);
}, true);
`;
