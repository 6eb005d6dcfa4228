/*
 * Builds the script that makes a press release fit the app, with the theme's CSS written into it
 * as a quoted string. Two triggers call `fitPage`, and `isDone` lets only the first one after
 * loading do the work. Images go before the empty links, so a link that held only an image goes
 * too. Of a run of line breaks only the last stays: three in a row become one.
 */
import { isIOS } from '../../../core/platform/device';
import { type AppTheme, isDarkTheme } from '../../../design/theme/themes';

/**
 * `only` keeps the browser from choosing another colour scheme. The font's name differs between
 * the platforms, with `sans-serif` if it is not found. Wide tables scroll inside the wrapper that
 * the script adds.
 */
export const injectedCss = ({ name, colors }: AppTheme) => `
  :root { color-scheme: only ${isDarkTheme(name) ? 'dark' : 'light'}; }
  body {
    font-family: "${isIOS ? 'AktivGroteskApp-Regular' : 'AktivGrotesk_Regular'}", sans-serif;
    font-size: 0.9rem;
    padding-bottom: 18px;
    color: ${colors['text-secondary']};
    background-color: ${colors['primary-background']};
  }
  h1 { font-size: 1.2rem; color: ${colors['text-primary']}; }
  img { max-width: 100%; }
  .table-wrapper { max-width: 100%; overflow-x: auto; }
  a { color: ${colors['text-link']}; }
`;

/**
 * Fits a press release to the app. Written as text, since phones keep no source of a function.
 * Android may run it only after DOMContentLoaded: that is what the timer is for.
 */
export const injectedJavaScript = (theme: AppTheme) => `
(function () {
  var isDone = false;

  function forAll(selector, act) {
    document.querySelectorAll(selector).forEach(act);
  }

  function isBlank(node) {
    return node.nodeType === Node.COMMENT_NODE ||
      (node.nodeType === Node.TEXT_NODE && !node.data.trim());
  }

  function fitPage() {
    if (isDone || document.readyState === 'loading') return;
    isDone = true;

    var style = document.createElement('style');
    style.textContent = ${JSON.stringify(injectedCss(theme))};
    document.body.appendChild(style);

    forAll('table', function (table) {
      var wrapper = document.createElement('div');
      wrapper.className = 'table-wrapper';
      table.replaceWith(wrapper);
      wrapper.appendChild(table);
    });
    forAll('img', function (image) {
      image.remove();
    });
    forAll('a', function (link) {
      if (!link.innerHTML.trim()) link.remove();
    });
    forAll('br', function (lineBreak) {
      var next = lineBreak.nextSibling;
      while (next && isBlank(next)) next = next.nextSibling;
      if (next && next.nodeName === 'BR') lineBreak.remove();
    });
  }

  document.addEventListener('DOMContentLoaded', fitPage);
  setTimeout(fitPage, 100);
})();
true;
`;
