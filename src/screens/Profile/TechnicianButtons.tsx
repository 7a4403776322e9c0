/*
 * Shows a delete and a call button for the technician in the user record, and nothing when there
 * is none with a phone number. Deleting takes two steps: the button opens a dialog, and its
 * confirmation sends the removal. On completion the technician is cleared from the session's
 * record, which also takes these buttons away.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { readNow } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { COLOR_PRIMARY, COLOR_RED_LIGHT } from '#/components/basics/colors';
import { IconButton } from '#/components/basics/IconButton';
import { AlertDialog } from '#/components/page/AlertDialog';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import type { MySPInfo } from '#/records/accounts';
import { changeUserInfo, useAuth } from '#/state/session';

/** Calls the customer's own technician, or removes him. */
export function TechnicianButtons() {
  const { t } = useTexts();
  const { userInfo } = useAuth();
  const [isAsking, setAsking] = useState(false);
  // `isDone` tells whether the removal has taken effect by reading the profile afresh: a profile
  // without `MySPInfo` means that it has.
  const removal = useSend(ApiEndpoints.REMOVE_MY_SERVICE_PROVIDER, ['technician'], {
    isDone: async () => !(await readNow(ApiEndpoints.GET_USER_PROFILE, {})).MySPInfo,
  });
  const technician = userInfo?.MySPInfo;
  // This return must stay below the hooks, since React needs them called in the same order in each
  // render, with or without a technician.
  if (!technician?.Phone) return null;

  const close = () => setAsking(false);
  function removeMyTechnician({ Id }: MySPInfo) {
    // The dialog closes before the request starts; progress then shows on the delete button.
    close();
    removal.send({ Id }, () => changeUserInfo({ MySPInfo: null }));
  }
  return (
    <>
      <IconButton
        icon="delete-outline"
        label={t({ en: 'Remove technician', bn: 'টেকনিশিয়ান রিমুভ করুন' })}
        color={COLOR_RED_LIGHT}
        isLoading={removal.isSending}
        onPress={() => setAsking(true)}
        style={styles.button}
      />
      <IconButton
        icon="phone"
        label={`${t('alert:call')}: ${technician.Name}`}
        color={COLOR_PRIMARY}
        onPress={() => dial(technician.Phone)}
        style={styles.button}
      />
      <AlertDialog
        visibility={isAsking}
        onRequestClose={close}
        title={t('edit_profile:my_techn')}
        message={t('edit_profile:techn_delete_msg')}
        leftButtonText={t('edit_profile:techn_no')}
        isDestructive
        rightButtonText={t('edit_profile:techn_yes')}
        pressRightButton={() => removeMyTechnician(technician)}
      />
    </>
  );
}

// As high as the row that they stand in.
const styles = StyleSheet.create({ button: { height: 'auto' } });
