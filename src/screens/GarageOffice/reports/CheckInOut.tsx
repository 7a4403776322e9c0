/*
 * Shows one button that checks the user in or out, depending on the status that was read. A press
 * finds the position first, then sends it with the opposite of the present state, and hands the
 * outcome to changeAnswer and a toast. Errors are told apart on the way: no position, a refused
 * call and other failed calls each have their own text.
 */
import { Image, View } from 'react-native';
import { ask, CallFailed, certainly, changeAnswer, failureText, isRefusal, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSending } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { getLocation } from '#/device/location';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

const status = ApiEndpoints.GET_SERVICE_PROVIDER_CHECK_IN_OUT_STATUS;

/** Begins and ends a stay at work. Both count only in the garage itself. */
export default function CheckInOut() {
  const { t } = useTexts();
  const read = useRead(status, {});
  // As long as there is no answer, this is false, the same as for someone who is checked out.
  const isIn = !!read.data?.IsCheckedIn;
  const { send, isSending } = useSending(
    ['presence'],
    async () => {
      // The position has to be there before anything is sent. If it can't be had, the call is
      // never made, and an error that is no CallFailed is told as noPosition.
      const { coords } = await getLocation();
      // IsCheckIn is the state that is wanted, not the present one: whoever is in sends false. It
      // is kept in sent, so that the later look at the status compares with what this press asked
      // for.
      const sent = { Lattitude: coords.latitude, Longitude: coords.longitude, IsCheckIn: !isIn };
      // Whoever heard of a failure though it counted would press again, and take it back.
      const answer = await certainly(
        ask(ApiEndpoints.SAVE_SERVICE_PROVIDER_CHECK_IN_OUT, sent),
        async () => !!(await readNow(status, {})).IsCheckedIn === sent.IsCheckIn,
      );
      // If certainly ends without an answer, the state that was sent takes its place, so check has
      // an IsCheckedIn to go by in either case.
      return answer ?? { IsCheckedIn: sent.IsCheckIn };
    },
    (error) => (!(error instanceof CallFailed) ? t(noPosition) : isRefusal(error) ? t(elsewhere) : failureText(error)),
  );
  const check = () =>
    send(undefined, ({ IsCheckedIn }) => {
      // The endpoint and the empty parameters have to be the same as in useRead above, since the
      // button's text and the next press both go by that answer.
      changeAnswer(status, {}, () => ({ IsCheckedIn }));
      showToast(
        t(
          IsCheckedIn
            ? { en: 'Checked in successful', bn: 'চেকইন সফল হয়েছে' }
            : { en: 'Checked out successful', bn: 'চেকআউট সফল হয়েছে' },
        ),
        'success',
      );
    });
  return (
    <View style={sharedStyles.mainContainer}>
      <Loaded from={read}>
        {() => (
          <>
            <Image
              source={require('../../../../assets/images/check_in.png')}
              style={{ alignSelf: 'center', width: 220, height: 220, marginTop: 40, resizeMode: 'contain' }}
            />
            <View style={[sharedStyles.flexRow, sharedStyles.padding]}>
              <PositiveButton
                icon="map-marker"
                text={t(isIn ? { en: 'Check Out', bn: 'চেক আউট' } : { en: 'Check In', bn: 'চেক ইন' })}
                isLoading={isSending}
                onPress={check}
              />
            </View>
            <Text style={[sharedStyles.subText, sharedStyles.centeredText, sharedStyles.paddingHorizontal]}>
              {t({
                en: 'Please make sure that you are staying at the garage location. Otherwise, Check in/Check out will not work.',
                bn: 'অনুগ্রহ করে নিশ্চিত করুন যে, আপনি গ্যারেজ লোকেশন এ আছেন। নাহলে চেক ইন/চেক আউট কাজ করবে না।',
              })}
            </Text>
          </>
        )}
      </Loaded>
    </View>
  );
}

/**
 * Told when the back end refuses the call. Both texts may stand below the component, because they
 * are read only when an error is put into words, long after the module has run.
 */
const elsewhere = { en: 'You have to be in the garage', bn: 'আপনাকে গ্যারেজ এ অবস্থান করতে হবে' };
const noPosition = {
  en: 'Your position could not be found. Switch location on and allow it.',
  bn: 'আপনার অবস্থান পাওয়া যায়নি। লোকেশন চালু করে অনুমতি দিন।',
};
