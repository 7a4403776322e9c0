/*
 * Leads the user through the check of a licence by SMS: copy the question, send it to the short
 * code, paste the reply, confirm. The last reply taken for valid is loaded first, and until then
 * there is only a loader. The reply decides whether Valid can be pressed, but the verdict is the
 * user's. That verdict runs through send, which calls one of the two functions that the opening
 * page passed as parameters.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { persistently } from '#/api/queries';
import { useSending } from '#/api/useSend';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_YELLOW } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TextField } from '#/components/fields/TextField';
import { Opened } from '#/components/page/Opened';
import { PromptCard } from '#/components/page/PromptCard';
import { copy } from '#/device/clipboard';
import { storage } from '#/device/storage';
import { useTexts } from '#/i18n/texts';
import { usePage, useParams } from '#/navigation';
import { showToast } from '#/state/toast';

/** Of the office that keeps the driving licences. */
const SHORT_CODE = '26969';

/** The last reply that was taken for valid: it goes with the user when he signs out. */
const STORED = 'drivingLicenseMsg';

/** The user asks the office by SMS, and decides by its reply. */
export default function DrivingLicenseVerifyPrompt() {
  const { t } = useTexts();
  // Either function may be missing from the parameters; its button is then disabled, because a
  // verdict would reach nobody.
  const { imageUrl, license, saveDrivingLicense, removeLicenseInfo } = useParams('DrivingLicenseVerifyPrompt');
  // Undefined until the storage has answered, and an empty string when it held nothing. The two
  // must stay apart, or the loader would never go away.
  const [reply, setReply] = useState<string>();
  useEffect(() => void storage.get(STORED).then((text) => setReply(text ?? '')), []);
  // The text that the office expects: for a licence AB123 it is "DL V AB123".
  const question = `DL V ${license}`;
  // The reply has to contain this licence's number exactly as it was entered. A stored reply about
  // AB123 therefore doesn't count when AB124 is being checked. An empty reply doesn't count
  // either, and shows no verdict at all.
  const isValid = !!reply && reply.includes(license);

  const page = usePage();
  const { send, isSending, sent } = useSending(
    ['paper', license],
    persistently(async ({ valid }: { valid: boolean }) => {
      // Stored before the form's function runs, so the pasted reply is there again next time even
      // if saving the verdict fails. A negative verdict leaves the earlier reply in the storage.
      if (valid) await storage.set(STORED, reply ?? '');
      // Awaited, so that the verdict counts as sending until the form's function is through.
      await (valid ? saveDrivingLicense : removeLicenseInfo)?.();
    }),
  );
  // The page's close goes along with the verdict, as what follows the sending.
  const decide = (valid: boolean) => send({ valid }, page.close);
  // Tells which of the two verdicts is under way: its own button shows the progress, and the other
  // is disabled, so that the opposite can't be sent meanwhile.
  const isRunning = (valid: boolean) => isSending && sent?.valid === valid;

  if (reply === undefined) return <Loader />;

  return (
    <PromptCard
      title={t('driver:verify')}
      picture={imageUrl}
      buttons={
        <>
          <NeutralButton
            text={t({ en: 'Invalid', bn: 'সঠিক নয়' })}
            disabled={!removeLicenseInfo || isRunning(true)}
            isLoading={isRunning(false)}
            onPress={() => decide(false)}
          />
          <PositiveButton
            text={t({ en: 'Valid', bn: 'সঠিক' })}
            disabled={!saveDrivingLicense || !isValid || isRunning(false)}
            isLoading={isRunning(true)}
            onPress={() => decide(true)}
          />
        </>
      }
    >
      <Text>
        {t({
          en: 'Please copy the following code and send to',
          bn: 'নিচের এই কোডটা কপি করে মেসেজ পাঠান এই নাম্বারেঃ',
        })}{' '}
        <Text style={[sharedStyles.defaultBoldText, { color: COLOR_PRIMARY }]}>{SHORT_CODE}</Text>
      </Text>
      <View style={styles.question}>
        <Text selectable style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>
          {question}
        </Text>
        <IconButton
          icon="content-copy"
          label={t({ en: 'Copy', bn: 'কপি করুন' })}
          onPress={async () => {
            // The toast is shown only if copying worked; otherwise the question can still be
            // selected by hand.
            if (await copy(question)) showToast(t({ en: 'Copied', bn: 'কপি করা হয়েছে' }), 'success');
          }}
        />
      </View>
      <Text>
        {t({ en: 'Please paste the reply message below:', bn: 'রিপ্লাই তে যে মেসেজ পাবেন, সেটি নিচে পেস্ট করুনঃ' })}
      </Text>
      <TextField
        multiline
        label={t({ en: 'Message', bn: 'মেসেজ' })}
        value={reply}
        editable={!isSending}
        onChangeText={setReply}
      />
      {!!reply && (
        <Opened>
          <View style={styles.verdict}>
            <Icon name={isValid ? 'check-circle' : 'alert'} size={20} color={isValid ? COLOR_PRIMARY : COLOR_YELLOW} />
            <Text role="status" style={[sharedStyles.defaultSemiBoldText, sharedStyles.flex]}>
              {isValid
                ? t({ en: 'Driving license valid', bn: 'ড্রাইভিং লাইসেন্স সঠিক' })
                : t({ en: 'Driving license is not valid', bn: 'ড্রাইভিং লাইসেন্স সঠিক নয়' })}
            </Text>
          </View>
        </Opened>
      )}
      <Text style={sharedStyles.centeredText}>{t({ en: 'Please confirm', bn: 'অনুগ্রহ করে কনফার্ম করুন' })}</Text>
    </PromptCard>
  );
}

const styles = StyleSheet.create({
  question: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: CONTENT_SPACING,
    borderRadius: RADIUS.control,
    backgroundColor: COLOR_GRAY_100,
  },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2 },
});
