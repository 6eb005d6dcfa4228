import type { PushMessageData } from '../../core/model/alerts';

/** A message that the user has pressed, on a phone or in the browser. */
export interface MessagePress {
  id?: string;
  data?: PushMessageData;
}
