import type { NotificationRecord } from '#/records/home';
import type { PushMessage } from '../push';
import { sampleNotifications } from '../sample/notifications';

export interface MessagesWorld {
  /** By phone; the newest first. */
  notifications: Record<string, NotificationRecord[]>;
  /** The phone of each push token. */
  pushTokens: Record<string, string>;
  /** On their way to a user, or only to the one of his phones that has this token. */
  pushes: { phone: string; token?: string; message: PushMessage }[];
}

export const messagesWorld = (): MessagesWorld => ({
  notifications: sampleNotifications(),
  pushTokens: {},
  pushes: [],
});
