import { useEffect } from 'react';
import { reportError } from '#/device/crashReports';
import { storage } from '#/device/storage';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { TRACKING } from '#/state/tracking';
import { isSharing } from './sharePosition';

async function track(isOn: boolean, onRefused: () => void) {
  if (!isOn && !(await storage.get(TRACKING))) return;
  const { startTracker, stopTracker } = await import('#/device/tracker');
  if (isOn) {
    await storage.set(TRACKING, 'true');
    await startTracker(onRefused);
  } else {
    await stopTracker();
    await storage.remove(TRACKING);
  }
}

/** One change after the other, so that the last one holds. */
let changes = Promise.resolve();

/** Shares the user's position for as long as he wants it; only then is the tracker loaded. */
export function BackgroundLocationTracker() {
  const { t } = useTexts();
  const isOn = useAuth(({ userInfo, ended }) => isSharing(userInfo) && !ended);
  useEffect(() => {
    const refused = () => {
      void storage.remove(TRACKING);
      showToast(
        t({
          en: 'Your location is not shared: switch location on and allow the app to use it in the settings of your phone, then turn sharing off and on again.',
          bn: 'আপনার লোকেশন শেয়ার হচ্ছে না: ফোনের সেটিংস থেকে লোকেশন চালু করে ব্যবহারের অনুমতি দিন, তারপর শেয়ার বন্ধ করে আবার চালু করুন।',
        }),
      );
    };
    changes = changes.then(() => track(isOn, refused)).catch(reportError);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- not again in another language
  }, [isOn]);
  return null;
}
