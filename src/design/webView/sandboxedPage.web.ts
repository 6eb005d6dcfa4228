import { nanoid } from 'nanoid';
import { reportLinks } from './reportLinks';

/**
 * The markup of a page, fetched without cookies, with a script that runs in place of all its own.
 * Those could take the frame to another page, which no sandbox forbids.
 */
export const fetchSandboxedPage = async (address: string, script: string, signal: AbortSignal) => {
  const response = await fetch(address, { credentials: 'omit', signal });
  if (!response.ok) throw new Error(`The page was answered with ${response.status}`);
  // A document made this way runs nothing and loads nothing.
  const page = new DOMParser().parseFromString(await response.text(), 'text/html');
  page.querySelectorAll('meta[http-equiv="refresh" i]').forEach(redirect => redirect.remove());
  page
    .querySelectorAll('noscript')
    .forEach(part => part.replaceWith(...Array.from(part.childNodes)));

  const add = (tag: string, attributes: Record<string, string>, text = '') => {
    const element = page.createElement(tag);
    Object.entries(attributes).forEach(([name, value]) => element.setAttribute(name, value));
    element.textContent = text;
    return element;
  };
  const nonce = nanoid();
  page.head.prepend(
    add('base', { href: response.url }),
    add('meta', {
      'http-equiv': 'Content-Security-Policy',
      content: `script-src 'nonce-${nonce}'`,
    }),
    add('script', { nonce }, reportLinks('(function (link) { parent.postMessage(link, "*"); })')),
    add('script', { nonce }, script),
  );
  return page.documentElement.outerHTML;
};
