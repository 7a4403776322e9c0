/*
 * Holds the form fields that the profile screens share. None of them keeps state of its own: each
 * takes the `profile` object of `useProfileForm`, shows values from its `form` and reports edits
 * through `change`. The role picked in `RoleField` decides what `WorkplaceFields` shows, so both
 * must be given the same profile. Stations and garages are looked up by code through functions of
 * that same object.
 */
import { OptionList } from '#/components/choices/OptionList';
import { SelectField } from '#/components/choices/SelectField';
import { LookupField } from '#/components/fields/LookupField';
import { TextField } from '#/components/fields/TextField';
import { latinDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import type { Role } from '#/records/accounts';
import { roleNames } from '#/records/roles';
import { useExpertises } from './expertises';
import { usePendingRole } from './pendingRole';
import type { useProfileForm } from './useProfileForm';

interface Props {
  /**
   * `save` is left out, so a field can't submit; that stays with the screen that owns the button.
   */
  profile: Omit<ReturnType<typeof useProfileForm>, 'save'>;
}

/**
 * `required` is passed on to the text field alone; whether a blank name blocks saving is decided
 * at the screen's button.
 */
export function NameField({ profile: { form, change, isSaving }, required }: Props & { required?: boolean }) {
  const { t } = useTexts();
  return (
    <TextField
      required={required}
      label={t('edit_profile:name')}
      placeholder={t({ en: 'Ex. Rakib Hasan', bn: 'যেমন: রাকিব হাসান' })}
      autoComplete="name"
      autoCapitalize="words"
      editable={!isSaving}
      value={form.name}
      onChangeText={(name) => change({ name })}
    />
  );
}

export function EmailField({ profile: { form, change, isSaving } }: Props) {
  const { t } = useTexts();
  return (
    <TextField
      label={t('edit_profile:email')}
      placeholder={t({ en: 'Ex. rakib@example.com', bn: 'যেমন: rakib@example.com' })}
      autoComplete="email"
      autoCapitalize="none"
      keyboardType="email-address"
      editable={!isSaving}
      value={form.email}
      onChangeText={(email) => change({ email })}
    />
  );
}

/** What the user is, and for a parts supplier, whose. */
export function RoleField({ profile: { form, change } }: Props) {
  const { t } = useTexts();
  const pending = usePendingRole();
  // The options follow the key order of `roleNames`, so a role added there appears here without
  // further work. The cast is needed because `Object.keys` is typed as plain strings. The supplier
  // part shows for `ps` alone, and its code can be typed by an employee, not by an owner; an unset
  // `isSupplierOwner` reads as employee.
  return (
    <>
      <SelectField
        title={t('edit_profile:user_role').trim()}
        data={(Object.keys(roleNames) as Role[]).map((value) => ({ value, label: t(roleNames[value]) }))}
        selected={form.role}
        pending={pending}
        onChange={(role) => change({ role })}
      />
      {form.role === 'ps' && (
        <>
          <OptionList
            label={t('edit_profile:ps')}
            data={[
              { value: 'owner', label: t({ en: 'Owener', bn: 'মালিক' }) },
              { value: 'employee', label: t({ en: 'Employee', bn: 'কর্মচারী' }) },
            ]}
            selected={form.isSupplierOwner ? 'owner' : 'employee'}
            onChange={(position) => change({ isSupplierOwner: position === 'owner' })}
          />
          <TextField
            label={t('edit_profile:psId')}
            placeholder={t({ en: 'Enter supplier code', bn: 'সাপ্লায়ার কোড লিখুন' })}
            autoCapitalize="characters"
            editable={!form.isSupplierOwner}
            value={form.supplierCode ?? ''}
            onChangeText={(code) => change({ supplierCode: latinDigits(code) })}
          />
        </>
      )}
    </>
  );
}

/** Where somebody of the chosen role works. With `isGarageFixed` a garage owner stays with the garage that he has. */
export function WorkplaceFields({ profile, isGarageFixed }: Props & { isGarageFixed?: boolean }) {
  // The role in the form counts, not the saved one, so the fields change as soon as another role
  // is picked. `fa` gets a station, `sp` and `go` a garage, and the others, such as `customer`,
  // get nothing.
  const { role } = profile.form;
  if (role === 'fa') return <StationFields profile={profile} />;
  // `isGarageFixed` takes effect for `go` alone: an `sp` can still enter another garage code on
  // the same screen.
  if (role === 'sp' || role === 'go')
    return <GarageFields profile={profile} isFixed={isGarageFixed && role === 'go'} />;
  return null;
}

function StationFields({ profile }: Props) {
  const { t } = useTexts();
  // The code is the one thing typed here. Name and address are read from `station`, are never
  // editable, and stay empty until a station is there. `unread.station` is the message shown at
  // the code field.
  const { form, change, station, unread, isSaving, isLookingUp, lookUpStation } = profile;
  return (
    <>
      <LookupField
        label={t('edit_profile:fs_code')}
        placeholder="EX: XYZ-123"
        autoCapitalize="characters"
        editable={!isSaving}
        value={form.stationCode}
        onChangeText={(stationCode) => change({ stationCode })}
        error={unread.station}
        isReady={!!form.stationCode && !isSaving}
        isFound={!!station}
        isLookingUp={isLookingUp}
        onLookUp={lookUpStation}
      />
      <TextField
        label={t('edit_profile:fs_name')}
        placeholder="EX: Example Station"
        editable={false}
        value={station?.Name ?? ''}
      />
      <TextField
        label={t('edit_profile:fs_address')}
        placeholder="EX: House 86"
        editable={false}
        value={station ? `${station.Area ?? ''}, ${station.City ?? ''}` : ''}
      />
    </>
  );
}

function GarageFields({ profile, isFixed }: Props & { isFixed?: boolean }) {
  const { t } = useTexts();
  const expertises = useExpertises();
  const { form, change, garage, unread, isSaving, isLookingUp, lookUpGarage } = profile;
  const isOwner = form.role === 'go';
  // An owner writes the garage's name and address himself; for an `sp` they are shown but closed.
  // They are closed for the owner too during a lookup or a save, so that he can't type into values
  // that are being fetched or sent.
  const isEditable = isOwner && !isLookingUp && !isSaving;
  // A fixed code can't be typed, and normally can't be looked up either. The exception is
  // `unread.garage`: with a code in the form, an error for it and no save running, `isReady` turns
  // true and the button lets the owner try again. Without that he would be stuck, as he can't
  // retype the code. The expertise below can be picked by an owner alone, and an empty one is
  // passed as null, meaning no selection.
  return (
    <>
      <LookupField
        label={t('edit_profile:workshopId')}
        placeholder={t({ en: 'Enter garage code', bn: 'গ্যারেজ কোড লিখুন' })}
        autoCapitalize="characters"
        editable={!isSaving && !isFixed}
        value={form.garageCode}
        onChangeText={(garageCode) => change({ garageCode })}
        error={unread.garage}
        isReady={!!form.garageCode && !isSaving && (!isFixed || !!unread.garage)}
        isFound={!!garage}
        isLookingUp={isLookingUp}
        onLookUp={lookUpGarage}
      />
      <TextField
        label={t('edit_profile:garage_name')}
        placeholder="EX: Example Station"
        editable={isEditable}
        value={form.workshop ?? ''}
        onChangeText={(workshop) => change({ workshop })}
      />
      <TextField
        label={t('edit_profile:garage_address')}
        placeholder="EX: House 86"
        editable={isEditable}
        value={form.workshopAddress ?? ''}
        onChangeText={(workshopAddress) => change({ workshopAddress })}
      />
      <SelectField
        title={t('edit_profile:expertise')}
        label={isOwner ? undefined : '–'}
        data={expertises}
        disabled={!isOwner}
        selected={form.expertise || null}
        onChange={(expertise) => change({ expertise })}
      />
    </>
  );
}
