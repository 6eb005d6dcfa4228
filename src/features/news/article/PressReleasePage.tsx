/*
 * Shows a press release in a web view and restyles it with the script from `injectedJavaScript`.
 * The page itself stays on `linkRaw`, and other addresses it reports go to `openLink`. A ref
 * shared by these calls lets through one at a time. A change of theme or address mounts a new web
 * view.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NewsType } from '../../../core/model/appTypes';
import { isIOS } from '../../../core/platform/device';
import { openLink } from '../../../core/platform/openLink';
import { useTheme } from '../../../design/hooks/useTheme';
import { isDarkTheme } from '../../../design/theme/themes';
import { WebView } from '../../../design/webView/WebView';
import { injectedJavaScript } from './injectedJavaScript';

interface PressReleasePageProps {
  linkRaw: string;
  title?: string;
}

const webView: ViewStyle = { backgroundColor: 'transparent' };

/** The company's own page, in the app's colours. Its links open outside, one at a time. */
export const PressReleasePage = ({ linkRaw, title }: PressReleasePageProps) => {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // A ref changes at once and causes no render, so a second press sees it even before React
  // renders again.
  const isOutsideOpen = useRef(false);
  // Indicators are hidden only when both hold: iOS and a dark theme.
  const hasIndicators = !(isIOS && isDarkTheme(theme.name));

  const openOutside = async (address: string) => {
    // The page's own address is not an outside link, and a press during an open browser is
    // dropped, not queued.
    if (address === linkRaw || isOutsideOpen.current) return;
    // Set before the `await`, since the next press can come while `openLink` is still pending.
    isOutsideOpen.current = true;
    await openLink(address);
    isOutsideOpen.current = false;
  };

  return (
    <View style={{ flex: 1, paddingBottom: bottom }}>
      <WebView
        // The script runs once a page, so other colours need another page.
        key={`${theme.name} ${linkRaw}`}
        aria-label={title || t(`news:types.${NewsType.pressRelease}`)}
        injectedJavaScriptBeforeContentLoaded={injectedJavaScript(theme)}
        onUrlChange={openOutside}
        preventNavigation
        scrollEnabled
        showsHorizontalScrollIndicator={hasIndicators}
        showsVerticalScrollIndicator={hasIndicators}
        source={{ uri: linkRaw }}
        style={webView}
      />
    </View>
  );
};
