import { getServiceUrl, Service } from '../environment';
import { closeAllMessages, messagePresses$, onMessageReceived } from './browserMessages.web';
import type { MessagePress } from './MessagePress';

/*
 * For development: a browser is registered like a phone, with a token of its own making, and the
 * local service pushes to it over a socket.
 */
const TOKEN_KEY = 'BROWSER_PUSH_TOKEN';
/** Short, since the service keeps nothing for a token that is not connected. */
const RECONNECT_DELAY = 1000;

let connection: { token: string; socket: WebSocket } | undefined;

/** Holds one socket for the stored token, and none without. */
const followStoredToken = () => {
  const token = localStorage.getItem(TOKEN_KEY);
  if (connection?.token === token) return;
  connection?.socket.close();
  connection = undefined;
  if (!token) return;

  const socket = new WebSocket(`${getServiceUrl(Service.WS)}/push`);
  // Not in the address, which the browser logs when it cannot connect.
  socket.onopen = () => socket.send(token);
  socket.onmessage = ({ data }) => onMessageReceived(data);
  socket.onclose = () => {
    if (connection?.socket !== socket) return;
    connection = undefined;
    setTimeout(followStoredToken, RECONNECT_DELAY);
  };
  connection = { token, socket };
};

export const getPermission = async () => ({ isGranted: true, isBlocked: false });

export const askPermission = async () => true;

const makeToken = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), byte =>
    byte.toString(16).padStart(2, '0'),
  ).join('');

export const getPushToken = async (): Promise<string> => {
  const token = localStorage.getItem(TOKEN_KEY) || makeToken();
  localStorage.setItem(TOKEN_KEY, token);
  followStoredToken();
  return token;
};

export const deletePushToken = async () => {
  localStorage.removeItem(TOKEN_KEY);
  followStoredToken();
};

/** Nobody renews a browser's token. */
export const addTokenListener = (_listener: (token: string) => void) => () => {};

export const showMessages = () => {
  followStoredToken();
  // The tabs of a browser share the token.
  window.addEventListener('storage', followStoredToken);
};

export const dismissMessages = async () => closeAllMessages();

export const addPressListener = (listener: (press: MessagePress) => void) => {
  const subscription = messagePresses$.subscribe(listener);
  return () => subscription.unsubscribe();
};

/** No message launches a page. */
export const takeLaunchPress = (): MessagePress | undefined => undefined;
