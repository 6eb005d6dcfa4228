import { useRef, useState } from 'react';
import { View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { isAndroid, isIOS } from '../../core/platform/device';
import { useTheme } from '../hooks/useTheme';
import { Spinner } from '../loaders/Spinner';
import { PageError } from './PageError';
import { reportLinks } from './reportLinks';
import type { WebViewProps } from './webViewProps';
import { getStyles } from './webViewStyles';

const withoutPlace = (address: string) => address.split('#')[0];

/** A web page inside the app, with a spinner, and a message when it fails. */
export const WebView = ({
  source,
  preventNavigation = false,
  onUrlChange,
  onReload,
  onLoaded,
  style,
  ...platformProps
}: WebViewProps) => {
  const { styles } = useTheme(getStyles);
  const sourceAddress = source?.uri ?? '';
  const page = useRef<PlatformWebView>(null);
  const lastAddress = useRef(sourceAddress);
  const [hasFailed, setFailed] = useState(false);

  const isOtherPage = (address: string) =>
    !!sourceAddress && withoutPlace(address) !== withoutPlace(sourceAddress);

  const linkScript = reportLinks('ReactNativeWebView.postMessage');
  const lockedProps: Omit<WebViewProps, 'source'> = {
    // The library would hand an address outside this list to the system, unasked.
    originWhitelist: ['*'],
    onOpenWindow: ({ nativeEvent }) => onUrlChange?.(nativeEvent.targetUrl),
    injectedJavaScriptBeforeContentLoaded:
      linkScript + (platformProps.injectedJavaScriptBeforeContentLoaded ?? ''),
    // Android may lose the script above, and every link would be dead.
    injectedJavaScript: linkScript,
    onMessage: ({ nativeEvent }) => onUrlChange?.(nativeEvent.data),
    // No pressed link comes this far. Android asks about no inner frame, and leaves the field out.
    onShouldStartLoadWithRequest: ({ url, isTopFrame }) =>
      isTopFrame === false || !isOtherPage(url),
  };

  // A locked page can still get away: Android waits only a moment for the answer above.
  const handleAddress = (address: string) => {
    const leavesSource = isOtherPage(address);
    if (preventNavigation && leavesSource) {
      page.current?.stopLoading();
      page.current?.goBack();
    }
    if (address !== lastAddress.current && leavesSource) onUrlChange?.(address);
    lastAddress.current = address;
  };

  const fail = () => {
    setFailed(true);
    onLoaded?.(true);
  };

  const pageStyle = [styles.page, style];
  if (hasFailed) {
    return (
      <PageError
        onReload={() => {
          setFailed(false);
          onReload?.();
        }}
        style={pageStyle}
      />
    );
  }
  return (
    <PlatformWebView
      ref={page}
      androidLayerType="software"
      bounces={false}
      domStorageEnabled
      javaScriptEnabled
      // This one on iOS, and `onRenderProcessGone` on Android: the system was short of memory.
      onContentProcessDidTerminate={fail}
      onError={fail}
      onHttpError={fail}
      onLoad={() => onLoaded?.(false)}
      // Android tells of a new address first by its progress, iOS by its navigation.
      onLoadProgress={({ nativeEvent: { url } }) => {
        if (isAndroid && url !== lastAddress.current) handleAddress(url);
      }}
      onNavigationStateChange={({ url }) => {
        if (isIOS) handleAddress(url);
      }}
      onRenderProcessGone={fail}
      overScrollMode="never"
      renderLoading={() => (
        <View style={styles.spinner}>
          <Spinner />
        </View>
      )}
      scrollEnabled={false}
      setBuiltInZoomControls={false}
      source={source}
      startInLoadingState
      {...platformProps}
      {...(preventNavigation && lockedProps)}
      style={pageStyle}
    />
  );
};
