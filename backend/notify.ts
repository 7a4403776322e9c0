import type { TextPair } from '#/i18n/texts';
import type { NotificationRecord } from '#/records/home';
import { inWordsOf, nextId } from './answers';
import type { PushMessage } from './push';
import { newNotification } from './sample/notifications';
import type { World } from './world';

interface News {
  title: TextPair;
  text: TextPair;
  /** What it is about: for the list of notifications, and for who taps the push message. */
  about: Partial<NotificationRecord>;
  data: PushMessage['data'];
}

/** Adds to a user's notifications and pushes the same to his phone, in his language. */
export function notify(phone: string, { title, text, about, data }: News, world: World) {
  const user = world.users[phone];
  const [Title, Description] = [inWordsOf(user, title), inWordsOf(user, text)];
  const Id = nextId(world);
  (world.notifications[phone] ??= []).unshift({ ...newNotification(Id, 0), ...about, Title, Description });
  world.pushes.push({ phone, message: { title: Title, body: Description, data } });
}
