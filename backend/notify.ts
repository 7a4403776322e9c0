import type { TextPair } from '#/i18n/texts';
import type { RouteName } from '#/navigation/params';
import type { NotificationRecord } from '#/records/home';
import { inWordsOf, nextId } from './answers';
import type { PushMessage } from './push';
import { newNotification } from './sample/notifications';
import type { World } from './world';

interface Page {
  name: RouteName;
  params?: object;
}

export interface News {
  title: TextPair;
  text: TextPair;
  /** What it is about, for the list of notifications. */
  about: Partial<NotificationRecord>;
  /** The same for the push message. */
  data?: PushMessage['data'];
  /** The page that both open, unless that follows from what they are about. */
  opens?: Page;
}

/** How a message names the page that it opens. */
export const naming = ({ name, params = {} }: Page) => ({ ScreenName: name, ScreenParameter: JSON.stringify(params) });

/** Adds to a user's notifications and pushes the same to his phone, in his language. */
export function notify(phone: string, { title, text, about, data, opens }: News, world: World) {
  const user = world.users[phone];
  const [Title, Description] = [inWordsOf(user, title), inWordsOf(user, text)];
  const page = opens && naming(opens);
  const entry = { ...newNotification(nextId(world), 0), ...about, ...page, Title, Description };
  (world.notifications[phone] ??= []).unshift(entry);
  world.pushes.push({ phone, message: { title: Title, body: Description, data: { ...data, ...page } } });
}
