import { useState } from 'react';
import { failureText, isRefusal, useRead } from '#/api/calls';
import { ApiEndpoints, type Endpoint } from '#/api/endpoints';
import { useFreshSession } from '#/api/refreshSession';
import { useTexts, type TextKey } from '#/i18n/texts';
import type { ProfileUpdatePayload, ProfileUpdateReply, UserInfoRecord } from '#/records/accounts';
import { endToast, showToast } from '#/state/toast';
import { isComplete, isGarageKnown, isStationKnown, payloadOf, storedForm, type ProfileForm } from './profileForm';
import { useSaveProfile } from './useSaveProfile';

/** A garage that was looked up comes with its own name, address and expertise. */
const withoutGarage = ({ workshop, workshopAddress, expertise, ...others }: Partial<ProfileForm>) => others;

/**
 * The user's profile with what he has changed of it so far. A stored station or garage code is looked up by itself, a
 * typed one on request; what was found belongs to its code, so typing on drops it.
 */
export function useProfileForm<Payload extends ProfileUpdatePayload>(
  user: UserInfoRecord,
  endpoint: Endpoint<Payload, ProfileUpdateReply>,
) {
  const { t } = useTexts();
  useFreshSession();
  const { save, isSaving } = useSaveProfile(endpoint);
  const [changes, setChanges] = useState<Partial<ProfileForm>>({});
  const change = (change: Partial<ProfileForm>) => setChanges((changes) => ({ ...changes, ...change }));

  const { stationCode = user.FillingStationCode ?? '', garageCode = user.garageCode ?? '' } = changes;
  const station = useRead(
    ApiEndpoints.GET_FILLING_STATION,
    { FillingStationCode: stationCode },
    { when: !!stationCode && stationCode === user.FillingStationCode },
  );
  const garage = useRead(
    ApiEndpoints.GET_GARAGE_DETAILS,
    { GarageCode: garageCode },
    { when: !!garageCode && garageCode === user.garageCode },
  );

  /** What was found, if anything was. */
  async function lookUp<Found>(
    read: { refetch: () => Promise<{ data: Found | undefined; error: unknown }> },
    code: 'stationCode' | 'garageCode',
    missing: TextKey,
  ) {
    endToast(t(missing));
    const { data, error } = await read.refetch();
    // Any other failure stands at the field.
    if (isRefusal(error)) {
      change({ [code]: '' });
      showToast(t(missing));
    }
    return error ? undefined : data;
  }

  const lookUpStation = () => lookUp(station, 'stationCode', 'edit_profile:no_fs');

  async function lookUpGarage() {
    const found = await lookUp(garage, 'garageCode', 'edit_profile:no_workshop');
    if (found) setChanges(withoutGarage);
    return found;
  }

  /** The user's record with the changes so far, and what the codes in it led to. */
  function stateFor(user: UserInfoRecord, given = changes, lookedUp = garage.data) {
    const code = given.garageCode ?? user.garageCode ?? '';
    const details = code === garageCode ? lookedUp?.GarageDetails : null;
    return {
      form: { ...storedForm(user, details, code), ...given },
      found: { station: station.data?.FuelStation, garage: details },
    };
  }

  const { form, found } = stateFor(user);
  return {
    ...found,
    form,
    change,
    isChanged: Object.keys(changes).some((field) => field !== 'isSupplierOwner'),
    isComplete: isComplete(form, user, found),
    isSaving,
    /** `complete` adds what else the call takes. Whoever has typed a garage's or station's code means that one. */
    async save(
      complete: (payload: ProfileUpdatePayload, form: ProfileForm, user: UserInfoRecord) => Payload,
      message?: string,
    ) {
      const isNamed = (form.role === 'sp' || form.role === 'go') && !!form.garageCode;
      const isUnknown = isNamed && !isGarageKnown(form, user, found);
      const lookedUp = isUnknown ? await lookUpGarage() : garage.data;
      if (isUnknown && !lookedUp) return;
      const isStationUnknown = form.role === 'fa' && !!form.stationCode && !isStationKnown(form, user, found);
      if (isStationUnknown && !(await lookUpStation())) return;
      const given = isUnknown ? withoutGarage(changes) : changes;
      await save((now) => {
        const { form, found } = stateFor(now, given, lookedUp);
        return complete(payloadOf(form, given, now, found), form, now);
      }, message);
    },
    isLookingUp: station.isFetching || garage.isFetching,
    /** Why it isn't known what a code stands for. */
    unread: {
      station: station.error && failureText(station.error),
      garage: garage.error && failureText(garage.error),
    },
    lookUpStation,
    lookUpGarage,
  };
}
