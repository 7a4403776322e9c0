/*
 * Lets a customer keep one technician, either found by mobile number or typed in by hand. The form
 * is put together from three layers: the stored technician, the record found at the back end, and
 * the user's own `changes`. The mobile number steers the rest: while it equals the stored one, the
 * linked record is read and saving updates it; with another number, the search result is used and
 * saving creates a technician.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { isRefusal, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { CONTENT_SPACING } from '#/components/basics/styles';
import { OptionList } from '#/components/choices/OptionList';
import { FieldLabel } from '#/components/fields/FieldFrame';
import { LookupField } from '#/components/fields/LookupField';
import { TextField } from '#/components/fields/TextField';
import { FormPage } from '#/components/page/FormPage';
import { Loaded } from '#/components/page/Loaded';
import { useFinish } from '#/components/page/useFinish';
import { useTexts } from '#/i18n/texts';
import type { MyTechnicianFields, UserInfoRecord } from '#/records/accounts';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';
import { useExpertises } from './expertises';
import { canSave, isLocked, technicianForm, typedMobile } from './technician';

const MOBILE_LENGTH = 11;

export default function MyTechnician() {
  const { userInfo } = useAuth();
  return userInfo && <TechnicianForm user={userInfo} />;
}

/** The mechanic or garage that the customer uses, found by the mobile number or entered by hand. */
function TechnicianForm({ user: { MySPInfo: stored } }: { user: UserInfoRecord }) {
  const { t } = useTexts();
  const expertises = useExpertises();
  const [changes, setChanges] = useState<Partial<MyTechnicianFields>>({});
  const [isChecked, setChecked] = useState(false);

  // This compares with `stored` and not with `MySPInfo`, which depends on the outcome of the read
  // that this flag switches on. An untouched number counts as stored, and so does one that is
  // changed and then typed back.
  const isStored = !!stored && (changes.Mobile ?? stored.Phone) === stored.Phone;
  // The 0 fills the parameter when there is no stored technician; `when` is false then, so the
  // read is not switched on with it.
  const linked = useRead(ApiEndpoints.GET_ONE_SERVICE_PROVIDER, { Id: stored?.Id ?? 0 }, { when: isStored });
  // Whom the back end doesn't know any more is entered anew.
  const MySPInfo = isRefusal(linked.error) ? null : stored;
  // A typed number wins, even an empty one, because `??` passes over null and undefined alone.
  // After a refusal `MySPInfo` is null, so the field starts empty and `isLinked` is false: the
  // next save creates instead of updating.
  const Mobile = changes.Mobile ?? MySPInfo?.Phone ?? '';
  const isLinked = !!MySPInfo && Mobile === MySPInfo.Phone;
  // `when: false` keeps this from searching at each typed digit; `findTechnicianByMobile` starts
  // it through `refetch`.
  const search = useRead(ApiEndpoints.GET_MANY_SERVICE_PROVIDER, { Mobile }, { when: false });
  // The search answers with a list, of which the first entry counts. While the number is the
  // stored one, an earlier search result is left aside.
  const found = isLinked ? linked.data?.ServiceProviderResult : search.data?.ServiceProviderListResult?.[0];
  const form = technicianForm(MySPInfo, found, changes);

  const finish = useFinish();
  const { send: create } = useSend(ApiEndpoints.CREATE_SERVICE_PROVIDER, ['technician'], { mayRepeat: true });
  const { send: update, isSending: isSaving } = useSend(ApiEndpoints.UPDATE_SERVICE_PROVIDER, ['technician'], {
    mayRepeat: true,
  });
  const isLookingUp = linked.isFetching || search.isFetching;

  async function findTechnicianByMobile() {
    // Three outcomes: an error that is no refusal shows the network message; a refusal or an empty
    // list both show that nobody was found; a list with an entry shows nothing here, as `found`
    // then fills the form.
    const { data, error } = await search.refetch();
    if (error && !isRefusal(error)) showToast(t('ui:netError'));
    // Without either, another number was typed meanwhile.
    else if ((error || data) && !data?.ServiceProviderListResult?.length)
      showToast(t({ en: 'No technician found', bn: 'কোনো টেকনিশিয়ান পাওয়া যায়নি' }));
  }

  function saveMyTechnician() {
    // Set before the length check, so that a press with a number of, say, 10 digits shows the
    // error at the field and sends nothing. Until the first press an unfinished number is not
    // marked as wrong.
    setChecked(true);
    if (Mobile.length !== MOBILE_LENGTH) return;
    if (isLinked) update({ Id: MySPInfo.Id, ...form }, () => finish({ message: t('edit_profile:techn_up_success') }));
    else create(form, () => finish({ message: t('edit_profile:techn_success') }));
  }

  const field = (name: 'Name' | 'WorkshopName' | 'Address') => ({
    value: form[name],
    editable: !isSaving && !isLocked(found, name),
    // Adds to the earlier changes, whereas the mobile field replaces them all with `{ Mobile }`:
    // details typed for one number must not be carried over to another person.
    onChangeText: (text: string) => setChanges({ ...changes, [name]: text }),
    required: true,
  });
  // When the expertise is locked, the list below shrinks to the selected entry and is disabled.
  const isExpertiseLocked = isLocked(found, 'ProviderType');
  const page = (
    <FormPage
      isFrozen={isSaving}
      footer={
        <PositiveButton
          text={t(isLinked ? 'edit_profile:update_techn' : 'edit_profile:save_techn')}
          disabled={!Object.keys(changes).length || !canSave(form, found, isLinked)}
          isLoading={isSaving || isLookingUp}
          onPress={saveMyTechnician}
        />
      }
    >
      <LookupField
        required
        label={t('edit_profile:techn_phone')}
        placeholder="Ex. 01XXXXXXXXX"
        keyboardType="phone-pad"
        maxLength={14}
        editable={!isSaving}
        error={isChecked && Mobile.length !== MOBILE_LENGTH ? t('add_service:driver_phone_label_valid') : undefined}
        value={Mobile}
        onChangeText={(text) => setChanges({ Mobile: typedMobile(text) })}
        isReady={Mobile.length === MOBILE_LENGTH}
        isFound={!!found}
        isLookingUp={isLookingUp}
        onLookUp={findTechnicianByMobile}
      />
      <TextField
        label={t('edit_profile:name')}
        placeholder={t({ en: 'Ex. Babul Mia', bn: 'যেমন: বাবুল মিয়া' })}
        {...field('Name')}
      />
      <TextField label={t('edit_profile:garage_name')} placeholder="Ex. Global" {...field('WorkshopName')} />
      <TextField
        label={t('edit_profile:address')}
        placeholder="Ex. house x, road x, block x, bashundhara, dhaka"
        multiline
        {...field('Address')}
      />
      <View style={{ gap: CONTENT_SPACING / 2 }}>
        <FieldLabel text={t('edit_profile:expertise')} required />
        <OptionList
          label={t('edit_profile:expertise')}
          data={expertises.filter(({ value }) => !isExpertiseLocked || value === form.ProviderType)}
          selected={form.ProviderType}
          disabled={isSaving || isExpertiseLocked}
          onChange={(ProviderType) => setChanges({ ...changes, ProviderType })}
        />
      </View>
    </FormPage>
  );
  // The same page serves all three outcomes. A customer with no technician, or with one that the
  // back end refuses, must still get the form to enter one.
  return (
    <Loaded from={linked} refused={page} empty={page}>
      {() => page}
    </Loaded>
  );
}
