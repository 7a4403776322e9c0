import { useState } from 'react';
import { isRefusal, useRead } from '#/api/calls';
import { ApiEndpoints, type Endpoint } from '#/api/endpoints';
import { useFreshSession } from '#/api/refreshSession';
import { useTexts, type TextKey } from '#/i18n/texts';
import type { ProfileUpdatePayload, ProfileUpdateReply, UserInfoRecord } from '#/records/accounts';
import { showToast } from '#/state/toast';
import { isComplete, payloadOf, storedForm, type ProfileForm } from './profileForm';
import { useSaveProfile } from './useSaveProfile';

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
  const saving = useSaveProfile(endpoint);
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

  /** Tells whether something was found. */
  async function lookUp(read: typeof station | typeof garage, code: 'stationCode' | 'garageCode', missing: TextKey) {
    const { error } = await read.refetch();
    if (!error) return true;
    if (isRefusal(error)) change({ [code]: '' });
    showToast(t(isRefusal(error) ? missing : 'ui:netError'));
    return false;
  }

  async function lookUpGarage() {
    if (!(await lookUp(garage, 'garageCode', 'edit_profile:no_workshop'))) return;
    // The garage comes with its own name, address and expertise.
    setChanges(({ workshop, workshopAddress, expertise, ...others }) => others);
  }

  const form = { ...storedForm(user, garage.data?.GarageDetails, garageCode), ...changes };
  const found = { station: station.data?.FuelStation, garage: garage.data?.GarageDetails };
  return {
    ...saving,
    ...found,
    form,
    change,
    isChanged: Object.keys(changes).some((field) => field !== 'isSupplierOwner'),
    isComplete: isComplete(form, user, found),
    payload: payloadOf(form, user, found),
    isLookingUp: station.isFetching || garage.isFetching,
    lookUpStation: () => lookUp(station, 'stationCode', 'edit_profile:no_fs'),
    lookUpGarage,
  };
}
