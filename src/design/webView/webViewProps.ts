import type { WebViewProps as PlatformWebViewProps } from 'react-native-webview';

export interface WebViewProps extends Omit<PlatformWebViewProps, 'source'> {
  source?: { uri: string };
  /** Keeps the page where it is, whatever link the user follows. */
  preventNavigation?: boolean;
  /** Told of every address that leads away from the source's page. */
  onUrlChange?: (address: string) => void;
  /** What "Reload" does; the same address is loaded again when absent. */
  onReload?: () => void;
  /** Told at the end of each load whether the page is there. */
  onLoaded?: (hasFailed: boolean) => void;
}
