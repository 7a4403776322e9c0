import { useState } from 'react';
import { Linking, Platform } from 'react-native';
import { androidStoreUrl, iosStoreUrl } from '#/api/settings';
import { AlertDialog } from '#/components/AlertDialog';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';

/** The release number of this app; the back end knows the newest one. */
const releaseNo = 28;
const storeUrl = Platform.OS === 'ios' ? iosStoreUrl : androidStoreUrl;

/** Asks for a newer release. Once refused, it asks again when the app information is read anew. */
export function UpdatePrompt() {
  const { t } = useTexts();
  const { appInfo } = useAuth();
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
      pressRightButton={() => Linking.openURL(storeUrl).catch(() => {})}
    />
  );
}
