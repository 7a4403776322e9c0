import * as Notifications from 'expo-notifications';
import { answered } from './front';

/** What a push message says about itself besides its text. */
export type PushData = Record<string, unknown>;

const CHANNEL = 'torvana';
const SOUND = 'notification.wav';
const VIBRATION = [300, 500, 300, 500];

/** A message that arrives in front is shown again as a notification of the app's own, in its own channel. */
Notifications.setNotificationHandler({
  async handleNotification({ request }) {
    const { title, body } = request.content;
    const remote = isRemote(request);
    if (remote && (title || body)) {
      const content = { title, body, data: dataOf(request), sound: SOUND, vibrate: VIBRATION };
      await Notifications.scheduleNotificationAsync({ content, trigger: { channelId: CHANNEL } });
    }
    return { shouldShowBanner: !remote, shouldShowList: !remote, shouldPlaySound: !remote, shouldSetBadge: false };
  },
});

const isRemote = ({ trigger }: Notifications.NotificationRequest) =>
  !!trigger && 'type' in trigger && trigger.type === 'push';

/** iOS keeps the data of a remote message with what triggered it. */
const dataOf = ({ content, trigger }: Notifications.NotificationRequest): PushData => ({
  ...(trigger && 'payload' in trigger && trigger.payload),
  ...content.data,
});

let wasAsked = false;

/** Whether the user wants messages. The phone asks him once; later he may have allowed them in its settings. */
export async function allowMessages() {
  try {
    await Notifications.setNotificationChannelAsync(CHANNEL, {
      name: 'Torvana Notification',
      importance: Notifications.AndroidImportance.HIGH,
      vibrationPattern: VIBRATION,
      sound: SOUND,
    });
    if (wasAsked) return (await Notifications.getPermissionsAsync()).granted;
    wasAsked = true;
    return (await answered(Notifications.requestPermissionsAsync())).granted;
  } catch {
    return false;
  }
}

/**
 * Where the push service finds this device; null when the user doesn't want messages. Fails while it can't be reached.
 * An iPhone gives the token of Apple's service: the back end sends to that one, or has the token exchanged.
 */
export async function pushToken(): Promise<string | null> {
  return (await allowMessages()) ? (await Notifications.getDevicePushTokenAsync()).data : null;
}

/** What is still sent to the user who has signed out no longer finds this device. Without a network that fails. */
export const dropPushToken = () => Notifications.unregisterForNotificationsAsync();

/** Takes the messages that came from the phone's list. */
export const clearMessages = () => Notifications.dismissAllNotificationsAsync().catch(() => {});

export interface PushWatch {
  /** A message came while the app is in front. */
  arrived: (data: PushData) => void;
  /** It was tapped, maybe so that the app started. */
  tapped: (data: PushData) => void;
}

export function onPush({ arrived, tapped }: PushWatch) {
  const answer = ({ notification }: Notifications.NotificationResponse) => {
    Notifications.clearLastNotificationResponse();
    tapped(dataOf(notification.request));
  };
  const first = Notifications.getLastNotificationResponse();
  if (first) answer(first);
  const taps = Notifications.addNotificationResponseReceivedListener(answer);
  // The app's own notification of it arrives, too.
  const arrivals = Notifications.addNotificationReceivedListener(
    ({ request }) => void (isRemote(request) && arrived(dataOf(request))),
  );
  return () => {
    taps.remove();
    arrivals.remove();
  };
}
