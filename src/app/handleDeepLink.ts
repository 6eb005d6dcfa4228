import { SECTIONS } from '../auth/deepLinks';
import { isULX } from '../core/checks';
import { parseDeepLink } from '../core/navigation/deepLink';
import { navigateToSnapshot } from '../core/navigation/navigator';

/**
 * Opens the security page that a link names. Any web page can send a link, and its first part ends
 * up in request paths: whatever is no ULX is ignored.
 */
export const handleDeepLink = (link?: string) => {
  const { section, path = [] } = parseDeepLink(link) ?? {};
  const [ulx, initialTab] = path;
  if (section === SECTIONS.SECURITY && path.length <= 2 && isULX(ulx)) {
    navigateToSnapshot({ tickerULX: ulx }, initialTab);
  }
};
