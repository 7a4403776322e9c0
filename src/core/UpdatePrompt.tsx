import { useState } from 'react';
import { AlertDialog } from '#/components/page/AlertDialog';
import { useIsCovered } from '#/components/page/ToastBanner';
import { downloadUrl, openLink } from '#/device/links';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';
import { expo } from '../../app.json';
import { useAtHome } from './useAtHome';

/** The release number of this app; the back end knows the newest one. */
const releaseNo = expo.android.versionCode;

/** Asks for a newer release. Once refused, it asks again at the next start, or when there is one that is newer still. */
export function UpdatePrompt() {
  const { t } = useTexts();
  const newest = useAuth(({ appInfo }) => appInfo?.ReleaseNo ?? releaseNo);
  const [known, setKnown] = useState(releaseNo);
  const refuse = () => setKnown(newest);
  const isDue = useAtHome(newest > known);
  // Beside an open dialog an iPhone would never show it.
  const isCovered = useIsCovered();
  const [isAsking, setAsking] = useState(false);
  if (isDue !== isAsking && !(isDue && isCovered)) setAsking(isDue);
  return (
    <AlertDialog
      visibility={isAsking}
      onRequestClose={refuse}
      title={t('update:title')}
      message={t('update:message')}
      rightButtonText={t('update:update_text')}
      pressRightButton={() => openLink(downloadUrl)}
    />
  );
}
