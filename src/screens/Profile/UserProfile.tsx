/*
 * Shows the profile page: a header with name, phone and an edit button, then the rows that menuOf
 * builds from the session's user, the app info and the language. A press hands the row's entry to
 * open, which reads from its fields whether to navigate, dial, open a web page, show the language
 * dialog or sign out. The entries hold only data, so an effect named in the has field takes place
 * here. Dots mark an unfinished profile and, for customers, missing subscriptions.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ask } from '#/api/calls';
import { endSession } from '#/api/endSession';
import { ApiEndpoints } from '#/api/endpoints';
import { useVehicles } from '#/api/vehicles';
import { COLOR_BORDER, COLOR_PRIMARY } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TodoDot } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { withAccount } from '#/components/page/GuestGate';
import { dial } from '#/device/dialler';
import { openLink } from '#/device/links';
import { storage } from '#/device/storage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { hasAllSubscriptions, isProfileComplete } from '#/records/completeness';
import { isCustomer } from '#/records/roles';
import { getSession, useAuth } from '#/state/session';
import { TRACKING } from '#/state/tracking';
import { LanguageChangeModal } from './LanguageChangeModal';
import { menuOf, type MenuEntry } from './menu';
import { TechnicianButtons } from './TechnicianButtons';

/**
 * Storage is read only when the user's record says that he shares his location. The call that
 * turns sharing off starts before the session is ended, but nobody waits for it and its failure is
 * swallowed, so a dead network can't hold up the sign-out.
 */
async function signOut() {
  // This phone tells no new place from now on, and the last one isn't where he is. Another may go on.
  if (getSession().userInfo?.IsSharingLocation && (await storage.get(TRACKING)))
    void ask(ApiEndpoints.UPDATE_LOCATION_SHARE_STATUS, { isSharingLocation: false }).catch(() => {});
  void endSession();
}

/** The user's own page: who he is, and the way to everything that has no place on his home. */
export default function UserProfile() {
  const { t, isBn } = useTexts();
  const { userInfo, appInfo } = useAuth();
  // The vehicles serve only the dot on the calendar row, which menuOf gives to customers alone, so
  // nobody else asks for fresh ones.
  const { vehicles } = useVehicles({ fresh: isCustomer(userInfo) });
  const [isChoosingLanguage, setChoosingLanguage] = useState(false);

  // The tests stand side by side because an entry may carry both a destination and a has value.
  // With 'calendar' or 'technician' the press just navigates; those two values only change what
  // the row shows.
  function open({ to, phone, link, has }: MenuEntry) {
    if (to) withAccount(() => navigate(to.name, to.params));
    if (phone) void dial(phone);
    if (link && /^https?:/i.test(link)) void openLink(link);
    if (has === 'language') setChoosingLanguage(true);
    if (has === 'signOut') void signOut();
  }

  // Rows are keyed by their translated text, so no two entries of one menu may read the same in
  // either language. TechnicianButtons stands beside the row's Touchable and not inside it, which
  // keeps its presses apart from the row's navigation.
  return (
    <View style={sharedStyles.mainContainer}>
      <ScrollView>
        <View style={styles.top}>
          <View style={sharedStyles.flex}>
            <Heading style={sharedStyles.textHeading}>
              {userInfo?.Name || t({ en: 'Your name', bn: 'আপনার নাম' })}
            </Heading>
            <Text style={[sharedStyles.mediumText, sharedStyles.subText]}>
              {userInfo?.Phone ?? t({ en: 'No Phone number', bn: 'ফোন নাম্বার নেই' })}
            </Text>
          </View>
          <Touchable onPress={() => withAccount(() => navigate('EditProfile_Screen'))} style={styles.edit}>
            <Text style={[sharedStyles.mediumSemiBoldText, sharedStyles.touchableText]}>{t('profile:edit')}</Text>
            {!isProfileComplete(userInfo) && <TodoDot style={styles.corner} />}
          </Touchable>
        </View>
        {menuOf(userInfo, appInfo, isBn).map((entry) => (
          <View key={t(entry.text)} style={styles.row}>
            <Touchable onPress={() => open(entry)} style={[sharedStyles.row, sharedStyles.flex]}>
              <Icon name={entry.icon} color={COLOR_PRIMARY} />
              <Text style={[sharedStyles.mediumText, sharedStyles.flex]}>
                {t(entry.text)}
                {!!entry.name && `: ${entry.name}`}
              </Text>
              {entry.has === 'language' && <Text style={sharedStyles.defaultSemiBoldText}>{isBn ? 'BN' : 'EN'}</Text>}
              {entry.has === 'calendar' && !hasAllSubscriptions(userInfo, vehicles) && <TodoDot />}
            </Touchable>
            {entry.has === 'technician' && <TechnicianButtons />}
          </View>
        ))}
      </ScrollView>
      <LanguageChangeModal visibility={isChoosingLanguage} onRequestClose={() => setChoosingLanguage(false)} />
      <BottomNavBar />
    </View>
  );
}

/**
 * The corner style is absolute within the edit button, so the dot takes no room from its label.
 * Each row draws its line on top, which also parts the first row from the header.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING, padding: CONTENT_SPACING },
  edit: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: CONTENT_SPACING,
    borderWidth: 1,
    borderColor: COLOR_PRIMARY,
    borderRadius: RADIUS.round,
  },
  corner: { position: 'absolute', top: 0, right: 4 },
  row: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLOR_BORDER },
});
