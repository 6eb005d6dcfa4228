import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { useTheme } from '../hooks/useTheme';
import { Spinner } from '../loaders/Spinner';
import { PageError } from './PageError';
import { SandboxedFrame } from './SandboxedFrame.web';
import type { WebViewProps } from './webViewProps';
import { getStyles } from './webViewStyles';

const getOrigin = (address: string) => new URL(address, window.location.href).origin;

/** A frame fires "load" for error pages too. Of another site it tells nothing. */
const isErrorPage = (frame: HTMLIFrameElement) => {
  if (getOrigin(frame.src) !== window.location.origin) return false;
  try {
    const [navigation] = frame.contentWindow!.performance.getEntriesByType('navigation');
    // A browser that keeps no timings tells of no error.
    return !!navigation && (navigation as PerformanceNavigationTiming).responseStatus >= 400;
  } catch {
    // The browser's own page in place of a service that is away.
    return true;
  }
};

/** A link to another place of the same page. */
const staysOnPage = ({ href, hash, ownerDocument }: HTMLAnchorElement) =>
  !!hash && href.split('#')[0] === ownerDocument.URL.split('#')[0];

/** The page of a frame, or nothing when it belongs to another site. */
const getPage = (frame: HTMLIFrameElement) => {
  try {
    return frame.contentDocument ?? undefined;
  } catch {
    return undefined;
  }
};

const frameStyle = { width: '100%', height: '100%', border: 0, display: 'block' };

/**
 * A web page inside the app, with a spinner, and a message when it fails. A page that is given a
 * script is shown in a sandbox, and no link leads away from it.
 */
export const WebView = ({
  source,
  preventNavigation = false,
  onUrlChange,
  onReload,
  onLoaded,
  scrollEnabled = false,
  injectedJavaScriptBeforeContentLoaded: script,
  style,
  'aria-label': title,
}: WebViewProps) => {
  const { styles } = useTheme(getStyles);
  const address = source?.uri ?? '';
  const frame = useRef<HTMLIFrameElement>(null);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  const [shownAddress, setShownAddress] = useState(address);
  if (address !== shownAddress) {
    setShownAddress(address);
    setState('loading');
  }

  const followLink = useSteadyCallback((event: MouseEvent) => {
    const link = (event.target as Element | null)?.closest?.('a');
    if (!link?.href || staysOnPage(link)) return;
    if (preventNavigation) event.preventDefault();
    onUrlChange?.(link.href);
  });

  const end = (hasFailed: boolean) => {
    setState(hasFailed ? 'failed' : 'shown');
    onLoaded?.(hasFailed);
  };
  const handleLoad = () => {
    if (!frame.current) return;
    end(isErrorPage(frame.current));
    if (preventNavigation || onUrlChange) {
      getPage(frame.current)?.addEventListener('click', followLink);
    }
  };

  const pageStyle = [styles.page, style];
  if (state === 'failed') {
    return (
      <PageError
        onReload={() => {
          setState('loading');
          onReload?.();
        }}
        style={pageStyle}
      />
    );
  }
  const frameProps = { scrolling: scrollEnabled ? 'auto' : 'no', style: frameStyle, title };
  // Each address gets a frame of its own: a changed one would fill the browser's history.
  return (
    <View style={pageStyle}>
      {!!address &&
        (script ? (
          <SandboxedFrame
            key={address}
            {...frameProps}
            address={address}
            onFail={() => end(true)}
            onLink={onUrlChange}
            onLoad={() => end(false)}
            script={script}
          />
        ) : (
          <iframe ref={frame} key={address} {...frameProps} onLoad={handleLoad} src={address} />
        ))}
      {state === 'loading' && (
        <View style={styles.spinner}>
          <Spinner />
        </View>
      )}
    </View>
  );
};
