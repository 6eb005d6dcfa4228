import { type IframeHTMLAttributes, useEffect, useRef, useState } from 'react';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { fetchSandboxedPage } from './sandboxedPage.web';

interface SandboxedFrameProps extends IframeHTMLAttributes<HTMLIFrameElement> {
  address: string;
  /** Runs before the page's content. As on phones, a later one changes nothing in a loaded page. */
  script: string;
  onFail: () => void;
  onLink?: (address: string) => void;
}

/**
 * Somebody else's page with a script of ours in place of its own. The frame belongs to no origin, so the page cannot
 * reach the app's storage and the tokens in it: never add "allow-same-origin".
 */
export const SandboxedFrame = ({
  address,
  script,
  onFail,
  onLink,
  ...frameProps
}: SandboxedFrameProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [page, setPage] = useState<string>();

  const load = useSteadyCallback((source: string, signal: AbortSignal) =>
    fetchSandboxedPage(source, script, signal).then(setPage, () => {
      if (!signal.aborted) onFail();
    }),
  );
  useEffect(() => {
    const request = new AbortController();
    void load(address, request.signal);
    return () => request.abort();
  }, [address, load]);

  const handleMessage = useSteadyCallback(({ source, data }: MessageEvent) => {
    if (!source || source !== frame.current?.contentWindow) return;
    if (typeof data === 'string') onLink?.(data);
  });
  useEffect(() => {
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, [handleMessage]);

  // No frame before its page is there: one that changes would add to the browser's history.
  if (page === undefined) return null;
  return <iframe {...frameProps} ref={frame} sandbox="allow-scripts" srcDoc={page} />;
};
