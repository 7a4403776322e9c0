/*
 * Lets a signed-in user change the stored profile: role, name, second phone, email for customers,
 * and workplace. The edits live in `useProfileForm`, whose `profile` object is handed to the
 * shared field components, so they all read and change one form. The address is not part of that
 * form: it comes from the saved addresses, is edited on another screen, and is joined to the
 * payload at the moment of saving.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSavedAddresses } from '#/api/addresses';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { Chevron } from '#/components/basics/Chevron';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TodoDot } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { fieldBox, FieldFrame } from '#/components/fields/FieldFrame';
import { TextField } from '#/components/fields/TextField';
import { FormPage } from '#/components/page/FormPage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { UserInfoRecord } from '#/records/accounts';
import type { AddressRecord } from '#/records/addresses';
import { homeAddress } from '#/records/savedAddresses';
import { delayHomePrompts } from '#/state/homePrompts';
import { useAuth } from '#/state/session';
import { EmailField, NameField, RoleField, WorkplaceFields } from './ProfileFields';
import { sentPhone } from './profileForm';
import { useProfileForm } from './useProfileForm';

/**
 * Without a user nothing is rendered, so the hooks of `ProfileEditor` run with a record that is
 * there from their first call.
 */
export default function EditProfile() {
  const { userInfo } = useAuth();
  return userInfo && <ProfileEditor user={userInfo} />;
}

function ProfileEditor({ user }: { user: UserInfoRecord }) {
  const { t } = useTexts();
  // `data` tells "not read" from "read, but no default". Once it is there and `defaultAddress` is
  // missing, the address stays undefined and the card shows the placeholder text, not the older
  // address from the profile.
  const { defaultAddress, data } = useSavedAddresses();
  // Until the saved addresses could be read, the profile's own stands in for them.
  const address = defaultAddress ?? (data ? undefined : homeAddress(user)[0]);
  const profile = useProfileForm(user, ApiEndpoints.UPDATE_USER_PROFILE_V3);
  const { form, change, save, isChanged, isComplete, isSaving } = profile;

  // The empty dependency list makes this run on mount, not after each edit. The promise is not
  // awaited, so the form shows at once.
  useEffect(() => {
    void delayHomePrompts(3);
  }, []);

  // The spread comes first, so the fields after it win over what the hook prepared. The three
  // address parts go out empty while `address` carries the full text: the chosen address, else the
  // one in `now`, else an empty string. The inner `form` hides the outer one, so the phone is
  // taken from the form that `save` passes in.
  const submit = () =>
    save((payload, form, now) => ({
      ...payload,
      road: '',
      house: '',
      flat: '',
      alternatephone: sentPhone(form, now),
      address: address?.FullAddress ?? now.Address ?? '',
    }));

  return (
    <FormPage
      isFrozen={isSaving}
      footer={
        <PositiveButton
          text={t(isSaving ? 'edit_profile:updating' : 'edit_profile:update')}
          disabled={!isChanged || !isComplete}
          isLoading={isSaving}
          onPress={submit}
        />
      }
    >
      <RoleField profile={profile} />
      <NameField profile={profile} />
      <TextField
        label={t('edit_profile:alt_phone')}
        placeholder="Ex. 01XXXXXXXXX"
        keyboardType="phone-pad"
        editable={!isSaving}
        value={form.alternatePhone}
        onChangeText={(alternatePhone) => change({ alternatePhone })}
      />
      {form.role === 'customer' && (
        <View>
          <EmailField profile={profile} />
          {!form.email && <TodoDot style={styles.corner} />}
        </View>
      )}
      <ProfileAddressCard address={address} onPress={() => navigate('addressEdit', { fromProfile: true })} />
      <WorkplaceFields profile={profile} isGarageFixed />
    </FormPage>
  );
}

/** The default address, and the way to all of them. */
function ProfileAddressCard({ address, onPress }: { address?: AddressRecord; onPress: () => void }) {
  const { t, isBn } = useTexts();
  const { FullAddress, AdressTitle, AddressTitle, AddressTitleInEnglish } = address ?? {};
  const label = t('edit_profile:address');
  // The English title decides whether there is a title at all; without it none is shown in Bangla
  // either. In Bangla `AdressTitle` goes before `AddressTitle`; both spellings are fields of the
  // record, so neither can be renamed here alone.
  const title = AddressTitleInEnglish && (isBn ? (AdressTitle ?? AddressTitle) : AddressTitleInEnglish);
  // `||` and not `??`, so that an empty address also gets the placeholder text.
  const text = FullAddress || t({ en: 'Not available', bn: 'ঠিকানা যোগ করুন' });
  return (
    <FieldFrame label={label}>
      <Touchable
        aria-label={`${label}: ${text}${title ? `, ${title}` : ''}`}
        onPress={onPress}
        style={[...fieldBox({}), styles.card]}
      >
        <View style={sharedStyles.flex}>
          <Text style={[sharedStyles.valueText, !FullAddress && sharedStyles.subText]}>{text}</Text>
          {!!title && (
            <View style={[sharedStyles.pill, styles.title]}>
              <Text style={[sharedStyles.smallSemiBoldText, sharedStyles.pillText]}>{title}</Text>
            </View>
          )}
        </View>
        <Chevron />
      </Touchable>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 5, right: 0 },
  title: { alignSelf: 'flex-start', marginTop: 4 },
  card: { paddingHorizontal: 12, paddingVertical: 10 },
});
