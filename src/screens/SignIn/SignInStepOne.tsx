/*
 * Takes a phone number and a country, asks the server to send a code, and moves on to the second
 * step once that has worked. What is typed is kept as bare digits; the grouped text in the field,
 * the warning about foreign numbers and the number to send are worked out from it on each render.
 * After an expired session the old number is filled in, and going back first asks whether to sign
 * out.
 */
import type { CountryCode } from 'libphonenumber-js/min';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { endSession } from '#/api/endSession';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { Heading } from '#/components/basics/Heading';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { TextField } from '#/components/fields/TextField';
import { AlertDialog } from '#/components/page/AlertDialog';
import { storage } from '#/device/storage';
import { useTexts } from '#/i18n/texts';
import { navigate, useBackAction, usePage } from '#/navigation';
import { nationalPhone } from '#/records/phone';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { CountryField } from './CountryField';
import { digitsOf, groupDigits, isStrangers, wirePhone } from './phoneNumber';
import { SignInPage } from './SignInPage';

const foreign = {
  en: 'This foreign number can’t be used here. Please enter a Bangladeshi one.',
  bn: 'এই বিদেশি নাম্বারটি এখানে ব্যবহার করা যাবে না। বাংলাদেশের একটি নাম্বার দিন।',
};

/** Asks for the phone number, and has a code sent to it. */
export default function SignInStepOne() {
  const { t } = useTexts();
  const { fontScale } = useWindowDimensions();
  const [country, setCountry] = useState<CountryCode>('BD');
  // Gives the old user's record after an expired session and something falsy otherwise, so it
  // serves both as the condition and as the source of the number.
  const expired = useAuth(({ userInfo, ended }) => ended === 'expired' && userInfo);
  // The old number is just the starting value: a later change of the session does not overwrite
  // what the user has typed.
  const [typed, setTyped] = useState(expired ? nationalPhone(expired.Phone) : '');
  const [isLeaving, setLeaving] = useState(false);
  const stay = () => setLeaving(false);
  // Without an expired session there is nothing to lose, so the question is switched off and going
  // back works as usual.
  useBackAction(() => setLeaving(true), !!expired);
  const page = usePage();
  const sendCode = useSend(ApiEndpoints.SEND_VERIFICATION_CODE, ['user', 'code']);
  const shown = groupDigits(typed, country);
  const isForeign = isStrangers(typed, country);
  // Undefined for a number that is incomplete or would reach a stranger. That one value disables
  // the button and stops send: '0171 1000001' under 'DE' is valid there, but would go out as
  // '01711000001'.
  const phone = isForeign ? undefined : wirePhone(typed, country);

  function send() {
    // The keyboard's submit key calls this as well and knows nothing of the disabled button, so
    // both conditions are checked again here.
    if (!phone || sendCode.isSending) return;
    sendCode.send({ phone }, async () => {
      // Awaited, so that the number is stored before the second step opens.
      await storage.set('userPhoneNumber', phone);
      // An earlier failure is settled, and its message would lie over the way back.
      showToast('');
      // The answer may come after the user has left this page; he is not pulled forward then.
      if (page.isInFront()) navigate('SignInStepTwo_Screen');
    });
  }

  // The field hands digitsOf both the new text and the text shown before, as only the two together
  // tell a deleted grouping sign from a deleted digit. While a code is being sent the field is
  // locked, so the number can't change under the request.
  return (
    <SignInPage>
      <Heading style={sharedStyles.textHeading}>{t('login:phone')}</Heading>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: CONTENT_SPACING }}>
        <CountryField country={country} onChange={setCountry} />
        {/* Where a large number finds no room beside the country, it takes the next line. */}
        <View style={{ flexGrow: 1, flexShrink: 1, flexBasis: 150 * fontScale }}>
          <TextField
            hideLabel
            label={t('login:phone')}
            placeholder="XXXXXXXXX"
            value={shown}
            onChangeText={(text) => setTyped(digitsOf(text, shown))}
            onSubmitEditing={send}
            error={isForeign ? t(foreign) : null}
            editable={!sendCode.isSending}
            keyboardType="phone-pad"
            autoComplete="tel"
            autoFocus
            selectTextOnFocus
            style={{ fontSize: 20 }}
          />
        </View>
      </View>
      <View style={{ flexDirection: 'row' }}>
        <PositiveButton
          text={t(sendCode.isSending ? 'login:sending_code' : 'login:code')}
          disabled={!phone}
          isLoading={sendCode.isSending}
          onPress={send}
        />
      </View>
      <AlertDialog
        visibility={isLeaving}
        onRequestClose={stay}
        title={t('profile:sign_out')}
        message={t({ en: 'Anything you haven’t finished will be lost.', bn: 'যা শেষ করেননি, তা মুছে যাবে।' })}
        rightButtonText={t('profile:sign_out')}
        pressRightButton={() => void endSession()}
        isDestructive
      />
    </SignInPage>
  );
}
