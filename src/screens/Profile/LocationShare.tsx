/*
 * Shows whether the user's location is shared with the vehicle owner and lets him switch it. The
 * state has two sources: the user record in the session, and, while a change is under way, the
 * value that was sent. `turn` sends the wish first and writes the record afterwards; when that
 * fails, it reads the user again, so that the record and the screen follow what the back end
 * holds.
 */
import { StyleSheet, View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { readUser, useFreshSession } from '#/api/refreshSession';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_PRIMARY, COLOR_TURQUOISE_BG } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { useTexts } from '#/i18n/texts';
import { changeUserInfo, getSession, useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

export default function LocationShare() {
  const { t } = useTexts();
  // He may drive for another owner by now, who sees nothing yet.
  useFreshSession();
  const { userInfo } = useAuth();
  const change = useSend(ApiEndpoints.UPDATE_LOCATION_SHARE_STATUS, ['user', 'place'], { mayRepeat: true });
  // During sending the screen already shows the wanted state. From off, a press calls
  // `turn(true)`: `sent` holds true, so `isOn` is true although the record still says false. After
  // the answer the record has to say true as well, or the screen would fall back to off. A missing
  // record or field counts as off.
  const isOn = change.isSending ? !!change.sent?.isSharingLocation : !!userInfo?.IsSharingLocation;

  /** The user record follows the answer also when the screen is left before it comes: the tracker goes by it. */
  async function turn(isSharingLocation: boolean) {
    try {
      // The order matters: the record changes after the answer has come, so a refused or lost
      // request doesn't mark the location as shared. A failure of either step ends in the catch
      // below.
      await change.answerTo({ isSharingLocation });
      await changeUserInfo({ IsSharingLocation: isSharingLocation });
    } catch {
      // It may be done, and only the answer lost: nobody is followed without seeing it here.
      await readUser().catch(() => {});
      // The session is asked anew because `userInfo` in this closure is still the record of the
      // render in which the button was pressed. When the reread fails too, its error is swallowed
      // and the comparison runs on the record as it stands.
      if (getSession().userInfo?.IsSharingLocation === isSharingLocation) showToast('');
    }
  }

  return (
    <View style={styles.page}>
      <View style={styles.disc}>
        <Icon name={isOn ? 'map-marker-radius' : 'map-marker-off-outline'} size={44} color={COLOR_PRIMARY} />
      </View>
      <Heading style={sharedStyles.textHeading}>{t({ en: 'Location Access', bn: 'লোকেশন পারমিশন' })}</Heading>
      <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
        {t({
          en: 'By turning on this feature, your real-time location will be shared with the vehicle owner all the time, even when the app is in background mode. You can turn off location sharing anytime you wish.',
          bn: 'এই ফিচারটি অন করা হলে আপনার রিয়েল টাইম লোকেশন আপনার গাড়ির মালিকের সাথে শেয়ার করা হবে সবসময়, আপনি চাইলে যেকোনো সময় এটি অফ করতে পারবেন।',
        })}
      </Text>
      <View style={styles.button}>
        <PositiveButton
          text={isOn ? t({ en: 'Turn off', bn: 'বন্ধ করুন' }) : t({ en: 'Turn On', bn: 'চালু করুন' })}
          isLoading={change.isSending}
          onPress={() => turn(!isOn)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2 * CONTENT_SPACING,
    gap: CONTENT_SPACING,
  },
  disc: { padding: CONTENT_SPACING, borderRadius: RADIUS.round, backgroundColor: COLOR_TURQUOISE_BG },
  button: { flexDirection: 'row', width: '50%', minWidth: 180, marginTop: CONTENT_SPACING },
});
