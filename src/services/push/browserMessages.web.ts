import { BehaviorSubject, Subject } from 'rxjs';
import type { MessagePress } from './MessagePress';

/* What the system's tray is on a phone: the messages that nobody has pressed or closed yet. */

export interface BrowserMessage extends MessagePress {
  key: number;
  title: string;
  body: string;
}

/** The newest first. */
export const browserMessages$ = new BehaviorSubject<readonly BrowserMessage[]>([]);
export const messagePresses$ = new Subject<MessagePress>();

let lastKey = 0;

const getText = (value: unknown) => (typeof value === 'string' ? value : '');

const parseFrame = (frame: string) => {
  try {
    return JSON.parse(frame);
  } catch {
    return undefined;
  }
};

/** A message that arrives again takes the place of its first copy. */
export const onMessageReceived = (frame: string) => {
  const message = parseFrame(frame);
  if (!message || typeof message !== 'object') return;
  const id = getText(message.messageId) || undefined;
  const { title, body } = message.notification ?? {};
  browserMessages$.next([
    { key: ++lastKey, id, title: getText(title), body: getText(body), data: message.data },
    ...browserMessages$.value.filter(other => !id || other.id !== id),
  ]);
};

export const closeMessage = (message: BrowserMessage) =>
  browserMessages$.next(browserMessages$.value.filter(other => other !== message));

export const closeAllMessages = () => browserMessages$.next([]);

export const pressMessage = (message: BrowserMessage) => {
  closeMessage(message);
  messagePresses$.next(message);
};
