/*
 * Checks the code from the message and starts the session. The typed code goes through verify into
 * one mutation, whose outcome steers the page: a refusal empties the field and opens a dialog, a
 * missing profile replaces the field with a notice to try again, and other failures keep the code
 * for another attempt. Beside this a clock counts down the expected wait and, once the code is
 * late, brings up the way back and the hotline. Leaving the page runs leaveSignIn.
 */
import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import { isRefusal } from '#/api/calls';
import { leaveSignIn, ProfileMissing, startSession } from '#/api/startSession';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { TextField } from '#/components/fields/TextField';
import { AlertDialog } from '#/components/page/AlertDialog';
import { Notice } from '#/components/page/Notice';
import { dial } from '#/device/dialler';
import { latinDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';
import { hotline } from '#/settings';
import { useNow } from '#/state/clock';
import { SignInPage } from './SignInPage';

/**
 * Cuts off longer input and holds back verify and its button until the code is complete.
 */
const CODE_LENGTH = 5;
/** The seconds in which a code should arrive, and those after which the user is offered other ways. */
const EXPECTED_WITHIN = 120;
/**
 * At 20 seconds the other ways appear while the countdown still shows 100, so the two overlap.
 */
const LATE_AFTER = 20;
/** In milliseconds, a closed dialog: only then a keyboard comes for what it has covered. */
const FADED_AFTER = 350;

/** Takes the code that was sent, and signs the user in. Where he goes then follows from the session. */
export default function SignInStepTwo() {
  const { t } = useTexts();
  const seconds = useSeconds();
  const field = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  // Turned off by the first attempt and not turned on again: once a code has been entered, there
  // is no more waiting for it.
  const [counting, setCounting] = useState(true);
  // Stays true for as long as the page is mounted, even if a later attempt gets an answer. The
  // lost request may have used up the code, so a later refusal no longer proves a typing mistake.
  const [unreachable, setUnreachable] = useState(false);
  const [refused, setRefused] = useState(false);

  // Called with the typed code, or with the tokens of an earlier attempt when just the profile was
  // missing.
  const signIn = useMutation({
    mutationFn: startSession,
    onError(error) {
      // Without a refusal the code may still be right, so it stays in the field and no dialog
      // opens.
      if (!isRefusal(error)) return setUnreachable(true);
      setCode('');
      setRefused(true);
    },
  });
  const { isPending, error } = signIn;
  // The code has done its work by then and can't be sent again; the error carries the tokens with
  // which the notice goes on. During that retry the mutation has no error, so the locked field
  // takes the notice's place.
  const isCodeSpent = error instanceof ProfileMissing;
  // The effect does nothing on opening: it returns leaveSignIn as its cleanup, which runs when the
  // page goes.
  useEffect(() => leaveSignIn, []);
  const isLate = seconds >= LATE_AFTER || unreachable;
  // After 45 seconds this is 75. Past 120 it turns negative, and the timer is hidden for anything
  // not above 0.
  const left = counting ? EXPECTED_WITHIN - seconds : 0;

  function verify() {
    // The submit key gets here without the button, so a short code or a second request is stopped
    // at this point.
    if (code.length < CODE_LENGTH || isPending) return;
    setCounting(false);
    signIn.mutate(code);
  }
  function closeDialog() {
    setRefused(false);
    // The wait lets the dialog fade first. The field may be gone by the time this fires, hence the
    // optional call.
    setTimeout(() => field.current?.focus(), FADED_AFTER);
  }
  // Decides, together with unreachable, between asking for a new code and typing the same one
  // again.
  const hasEnded = isRefusal(error) && error.reason === 'Code_Ended';
  /** Late, after many wrong ones, or when the answer to it was lost, a code that is right is refused, too. */
  const wrong =
    unreachable || hasEnded
      ? {
          title: t({ en: 'This code may no longer be valid', bn: 'কোডটির মেয়াদ হয়তো শেষ' }),
          message: t({
            en: 'It may have come too late, or have been used already. Please ask for a new one.',
            bn: 'কোডটি হয়তো দেরিতে এসেছে বা আগেই ব্যবহার হয়ে গেছে। নতুন একটি কোড নিন।',
          }),
          rightButtonText: t({ en: 'Get New Code', bn: 'নতুন কোড নিন' }),
          pressRightButton: goBack,
        }
      : {
          title: t('alert:wrong_code'),
          message: t('alert:verify_message'),
          rightButtonText: t('alert:retry'),
          pressRightButton: closeDialog,
        };

  // The error under the field is tied to the mutation and is cleared by reset when the field gains
  // focus. The delayed focus after the dialog therefore also takes the message away.
  return (
    <SignInPage>
      {isCodeSpent ? (
        <Notice
          icon="account-alert-outline"
          text={t({
            en: 'Your code is correct, but your profile could not be loaded',
            bn: 'আপনার কোড সঠিক, কিন্তু প্রোফাইল লোড করা যায়নি',
          })}
          action={t('ui:tryAgain')}
          onPress={() => signIn.mutate(error.tokens)}
        />
      ) : (
        <>
          <TextField
            ref={field}
            label={t('login:code_label')}
            placeholder="X X X X X"
            value={code}
            // Pasted from a message, it may come with blanks.
            onChangeText={(text) => setCode(latinDigits(text).replace(/\D/g, '').slice(0, CODE_LENGTH))}
            onFocus={() => error && signIn.reset()}
            onSubmitEditing={verify}
            error={error ? t(isRefusal(error) ? 'alert:wrong_code' : 'ui:netError') : null}
            editable={!isPending}
            keyboardType="phone-pad"
            autoComplete="one-time-code"
            autoFocus
            selectTextOnFocus
            style={{ fontSize: 28, letterSpacing: 8 }}
          />
          <View style={{ flexDirection: 'row' }}>
            <PositiveButton
              text={t(isPending ? 'login:checking_code' : unreachable ? 'alert:retry' : 'login:verify_code')}
              disabled={code.length < CODE_LENGTH}
              isLoading={isPending}
              onPress={verify}
            />
          </View>
        </>
      )}
      {left > 0 && (
        <Text role="timer" style={[sharedStyles.figureText, sharedStyles.centeredText]}>
          {left}
        </Text>
      )}
      {isLate && (
        <Touchable role="link" onPress={goBack} style={[sharedStyles.centered, { minHeight: 44 }]}>
          <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{t('alert:retry_signin')}</Text>
        </Touchable>
      )}
      {!isCodeSpent && (
        <Text style={[sharedStyles.mediumText, sharedStyles.subText, sharedStyles.centeredText]}>
          {t('alert:otp_warning')}
        </Text>
      )}
      {isLate && (
        <Touchable onPress={() => dial(hotline)} style={styles.hotline}>
          <View style={styles.phone}>
            <Icon name="phone" color={COLOR_WHITE} />
          </View>
          <Text style={sharedStyles.mediumSemiBoldText}>{t('alert:hotline')}</Text>
        </Touchable>
      )}
      <AlertDialog
        {...wrong}
        leftButtonText={t('alert:call')}
        pressLeftButton={() => dial(hotline)}
        visibility={refused}
        onRequestClose={closeDialog}
      />
    </SignInPage>
  );
}

/** The whole seconds since the screen opened, right also after a look into the phone's messages. */
function useSeconds() {
  // Date.now is passed, not called: React runs it once for the first render and keeps that moment.
  const [opened] = useState(Date.now);
  // Taken from the clock and not from counted ticks, so time spent in another app is included.
  // Opened at 10,000 ms and read at 55,900 ms, it gives 45.
  return useNow(() => Math.floor((Date.now() - opened) / 1000));
}

/**
 * The automatic top margin pushes the hotline down to the end of the free room.
 */
const styles = StyleSheet.create({
  hotline: { alignItems: 'center', gap: CONTENT_SPACING / 2, marginTop: 'auto' },
  phone: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_PRIMARY,
  },
});
