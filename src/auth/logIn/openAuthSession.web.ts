import { isWebAddress } from '../../core/checks';

export type AuthSessionResult = { type: 'success'; url: string } | { type: 'cancel' };

const POLL_INTERVAL = 200;
/** The page closes itself after its message, and may read as closed before that arrives. */
const GRACE = 300;

/**
 * The return address leads nowhere in a browser, so the sign-in page hands it to this window before
 * it closes. The address holds both tokens: accept it from that page alone, and store it nowhere.
 */
export const openAuthSession = async (
  address: string,
  _returnAddress: string,
): Promise<AuthSessionResult> => {
  // A "javascript:" address would run with access to this window.
  if (!isWebAddress(address)) throw new Error('Not a web address');
  const { origin } = new URL(address);
  // Nothing opens when the press that led here was too long ago.
  const page = window.open(address, '_blank', 'popup,width=480,height=720');
  if (!page) return { type: 'cancel' };

  return new Promise(resolve => {
    let timer: ReturnType<typeof setTimeout>;
    const finish = (result: AuthSessionResult) => {
      window.removeEventListener('message', handleMessage);
      clearTimeout(timer);
      resolve(result);
    };
    const handleMessage = ({ source, origin: sender, data }: MessageEvent<unknown>) => {
      if (source === page && sender === origin && typeof data === 'string') {
        finish({ type: 'success', url: data });
      }
    };
    const watch = () => {
      timer = page.closed
        ? setTimeout(() => finish({ type: 'cancel' }), GRACE)
        : setTimeout(watch, POLL_INTERVAL);
    };
    window.addEventListener('message', handleMessage);
    watch();
  });
};
