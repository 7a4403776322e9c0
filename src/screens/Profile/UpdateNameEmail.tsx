/*
 * Asks a new user for name, email, role and workplace, using the same form hook and fields as the
 * profile editor. There are two ways out: `submit` saves the form, `putOff` goes home and sends
 * nothing. Both first call `delayHomePrompts`, each with its own number.
 */
import { View } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_TEXT_BLACK } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { FormPage } from '#/components/page/FormPage';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import { goHome } from '#/navigation';
import type { UserInfoRecord } from '#/records/accounts';
import { delayHomePrompts } from '#/state/homePrompts';
import { useAuth } from '#/state/session';
import { EmailField, NameField, RoleField, WorkplaceFields } from './ProfileFields';
import { useProfileForm } from './useProfileForm';

/** What a new user is asked for first; he may put it off. */
export default function UpdateNameEmail() {
  const { userInfo } = useAuth();
  return userInfo && <Completion user={userInfo} />;
}

function Completion({ user }: { user: UserInfoRecord }) {
  const { t } = useTexts();
  const profile = useProfileForm(user, ApiEndpoints.UPDATE_USER_PROFILE);
  const { form, save, isSaving } = profile;

  // The payload goes out as the hook built it; unlike the profile editor, this screen adds no
  // address or second phone. Neither promise is awaited, so the save doesn't wait for the delay to
  // be stored.
  const submit = () => {
    void delayHomePrompts(2);
    void save((payload) => payload, t({ en: 'Welcome to Torvana app', bn: 'তোরভানা অ্যাপ এ আপনাকে স্বাগতম' }));
  };
  const putOff = () => {
    void delayHomePrompts(0);
    goHome();
  };

  // The name alone decides whether the button works. It is trimmed first, so three spaces count as
  // empty, and a missing email or workplace doesn't disable it.
  return (
    <Screen>
      <View style={{ alignItems: 'flex-end' }}>
        <HeaderCloseButton color={COLOR_TEXT_BLACK} onPress={putOff} />
      </View>
      <FormPage
        isFrozen={isSaving}
        footer={
          <PositiveButton text={t('alert:update')} disabled={!form.name.trim()} isLoading={isSaving} onPress={submit} />
        }
      >
        <Heading style={sharedStyles.textHeading}>{t({ en: 'Please update these info', bn: 'এই তথ্যগুলো দিন' })}</Heading>
        <NameField profile={profile} required />
        <EmailField profile={profile} />
        <RoleField profile={profile} />
        <WorkplaceFields profile={profile} />
      </FormPage>
    </Screen>
  );
}
