/*
 * Offers a link that opens a dialog for a warranty claim, made of a voice note and a written note.
 * Sending first makes sure that the recording is saved, then moves the order to the claimed step,
 * closes the dialog and, if that worked, tells the user and the caller. Both notes are held
 * outside the dialog, so closing it or a failed sending doesn't lose them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { unsavedText } from '#/components/media/unsaved';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { TitledModal } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { hasTaken, orderSteps } from '#/records/orders';
import { showToast } from '#/state/toast';

/** The way to claim warranty. What was said and written stays while the order is open. */
export function WarrantyClaim({ reqId, onDone }: { reqId: number; onDone: () => void }) {
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  // Named like the field of the request, into which it goes by shorthand.
  const [statusNote, setNote] = useState('');
  const voice = useVoiceNote();
  // One sender for the whole component: its isSending blocks the cancel button and shows the
  // submit button as busy.
  const claim = useChangeOrder(ApiEndpoints.UPDATE_SERVICE_STATUS, reqId, { isMade: hasTaken });
  const title = t({ en: 'Claim warranty', bn: 'ওয়ারেন্টি ক্লেইম করুন' });
  const close = () => setOpen(false);

  // The order of steps matters: the check for unsaved sound comes before the request, because the
  // request carries the url of the recording and not the recording itself.
  async function send() {
    const missing = unsavedText([voice]);
    // Returns before anything is sent or closed, so the dialog stays open with its notes and the
    // user can try again.
    if (missing) return showToast(t(missing));
    // There is no field for a photo in this dialog, hence the fixed null. An empty written note is
    // sent as it is.
    const details = { imageUrl: null, voiceUrl: voice.url, statusNote };
    const isDone = await claim.send({ requestid: reqId, statusid: orderSteps.claimed, ...details });
    // Closes on success and on failure alike. After a failure the user can open the dialog again
    // and find his notes there.
    close();
    // Past this point the claim is made; the success message and onDone must not run without it.
    if (!isDone) return;
    showToast(t('orders:warranty_claimed'), 'success');
    onDone();
  }

  return (
    <>
      <Touchable aria-haspopup="dialog" onPress={() => setOpen(true)} style={styles.link}>
        <Icon name="shield-check" color={COLOR_PRIMARY} />
        <Text style={styles.linkText}>{title}</Text>
      </Touchable>
      <TitledModal
        title={title}
        footer={
          <>
            <NeutralButton text={t('alert:cancel')} disabled={claim.isSending} onPress={close} />
            <PositiveButton text={t('add_service:submit')} isLoading={claim.isSending} onPress={send} />
          </>
        }
        visibility={isOpen}
        onRequestClose={close}
      >
        <View style={{ gap: CONTENT_SPACING, padding: CONTENT_SPACING }}>
          <VoiceNoteRecorder note={voice} />
          <TextField
            label={t('ui:note')}
            placeholder={t('ui:addNote')}
            multiline
            value={statusNote}
            onChangeText={setNote}
            style={{ minHeight: 88, textAlignVertical: 'top' }}
          />
        </View>
      </TitledModal>
    </>
  );
}

/**
 * The hairline on top sets the link apart from what stands above it.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLOR_BORDER,
  },
  linkText: { ...sharedStyles.mediumSemiBoldText, color: COLOR_PRIMARY, textDecorationLine: 'underline' },
});
