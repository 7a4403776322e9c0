import { useState } from 'react';
import { AlertDialog } from '#/components/page/AlertDialog';
import { downloadUrl, openLink } from '#/device/links';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';

/** The release number of this app; the back end knows the newest one. */
const releaseNo = 28;

/** Asks for a newer release. Once refused, it asks again when the app information is read anew. */
export function UpdatePrompt() {
  const { t } = useTexts();
  const appInfo = useAuth((session) => session.appInfo);
  const [refused, setRefused] = useState<typeof appInfo>(null);
  const refuse = () => setRefused(appInfo);
  return (
    <AlertDialog
      visibility={!!appInfo && appInfo.ReleaseNo > releaseNo && appInfo !== refused}
      onRequestClose={refuse}
      title={t('update:title')}
      message={t('update:message')}
      leftButtonText={t('update:cancel_text')}
      rightButtonText={t('update:update_text')}
      pressLeftButton={refuse}
      pressRightButton={() => openLink(downloadUrl)}
    />
  );
}
