import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSend } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import type { MySPInfo } from '#/api/records/accounts';
import { AlertDialog } from '#/components/AlertDialog';
import { COLOR_PRIMARY, COLOR_RED_LIGHT } from '#/components/colors';
import { Icon } from '#/components/Icon';
import { Touchable } from '#/components/Touchable';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { changeUserInfo, useAuth } from '#/state/session';

/** Calls the customer's own technician, or removes him. */
export function TechnicianButtons() {
  const { t } = useTexts();
  const { userInfo } = useAuth();
  const [isAsking, setAsking] = useState(false);
  const removal = useSend(ApiEndpoints.REMOVE_MY_SERVICE_PROVIDER);
  const technician = userInfo?.MySPInfo;
  if (!technician?.Phone) return null;

  const close = () => setAsking(false);
  async function removeMyTechnician({ Id }: MySPInfo) {
    close();
    await removal.mutateAsync({ Id });
    await changeUserInfo({ MySPInfo: null });
  }
  return (
    <>
      <Touchable
        aria-label={t({ en: 'Remove technician', bn: 'টেকনিশিয়ান রিমুভ করুন' })}
        aria-busy={removal.isPending}
        disabled={removal.isPending}
        onPress={() => setAsking(true)}
        style={styles.button}
      >
        {removal.isPending ? (
          <ActivityIndicator color={COLOR_PRIMARY} />
        ) : (
          <Icon name="delete-outline" color={COLOR_RED_LIGHT} />
        )}
      </Touchable>
      <Touchable
        aria-label={`${t('alert:call')}: ${technician.Name}`}
        onPress={() => dial(technician.Phone)}
        style={styles.button}
      >
        <Icon name="phone" color={COLOR_PRIMARY} />
      </Touchable>
      <AlertDialog
        visibility={isAsking}
        onRequestClose={close}
        title={t('edit_profile:my_techn')}
        message={t('edit_profile:techn_delete_msg')}
        leftButtonText={t('edit_profile:techn_no')}
        rightButtonText={t('edit_profile:techn_yes')}
        pressLeftButton={close}
        pressRightButton={() => removeMyTechnician(technician).catch(() => {})}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 52, minHeight: 52, alignItems: 'center', justifyContent: 'center' },
});
