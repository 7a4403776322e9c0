/*
 * Lets the user place an address on a map, correct its details and save it. AddressForm first
 * settles the starting point and only then mounts AddressOnMap, which can therefore rely on it.
 * From there every change, whether from the map, the search or the keyboard, goes through answer
 * into one set of edits that save sends off. A moved map starts a search for the address at the
 * new place, and the isTyped flag keeps its result from replacing typed text.
 */
import { useEffect, useEffectEvent, useId, useRef, useState } from 'react';
import { View } from 'react-native';
import { changeAddress, saveAddress, useSavedAddresses } from '#/api/addresses';
import { ApiEndpoints } from '#/api/endpoints';
import { useAddressAt } from '#/api/geocoding';
import { useEdit } from '#/api/useEdit';
import { useNewId } from '#/api/useNewId';
import { PositiveButton } from '#/components/basics/Button';
import { BusyLayer, Loader } from '#/components/basics/Loader';
import { sharedStyles } from '#/components/basics/styles';
import { PinMap } from '#/components/choices/PinMap';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { getLocation } from '#/device/location';
import { around, type Place } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { backTo, usePage, useParams, useUnfinished } from '#/navigation';
import type { AddressRecord } from '#/records/addresses';
import { isSameAddress } from '#/records/savedAddresses';
import { DEFAULT_MAP_POINT } from '#/settings';
import { showToast } from '#/state/toast';
import { AddressDetailsSheet } from './AddressDetailsSheet';

/** Of the map at first, in degrees. */
const SPAN = 0.009;

/** A new address starts where the user is, a saved one where it lies. */
export default function AddressForm() {
  const { info, fromProfile } = useParams('addressForm');
  const { Latitude: latitude, Longitude: longitude } = info;
  // Both coordinates have to be there and not 0; otherwise the start is null and the device is
  // asked.
  const [start, setStart] = useState<Place | null>(latitude && longitude ? { latitude, longitude } : null);
  // If the location is refused or fails, the default point is used, so the loader gives way to the
  // map in that case too. Once a start is set, the effect does nothing more.
  useEffect(() => {
    if (start) return;
    getLocation().then(
      ({ coords }) => setStart({ latitude: coords.latitude, longitude: coords.longitude }),
      () => setStart(DEFAULT_MAP_POINT),
    );
  }, [start]);
  return <Screen>{start ? <AddressOnMap info={info} start={start} fromProfile={fromProfile} /> : <Loader />}</Screen>;
}

interface Props {
  info: AddressRecord;
  start: Place;
  fromProfile: boolean | undefined;
}

function AddressOnMap({ info, start, fromProfile }: Props) {
  const { t, isBn } = useTexts();
  useUnfinished();
  const page = usePage();
  const saved = useSavedAddresses();
  const asNew = useNewId(ApiEndpoints.GET_ADDRESS_LIST, {}, ({ UserAddresses }) => UserAddresses, isSameAddress);
  const addressAt = useAddressAt();
  // Holds back the save button while the map is in motion, when the final place isn't known yet.
  const [isMoving, setMoving] = useState(false);
  /** What was typed since the map rested isn't replaced by what is found there. */
  const isTyped = useRef(false);

  // The Bengali label is taken from either spelling of the field, with the English one as
  // fallback. For a new address this gives "অন্যান্য" in Bengali and "Others" in English.
  const { AddressTitle, AdressTitle, AddressTitleInEnglish = '' } = info;
  const stored = {
    AddressTitle: (isBn && AddressTitleInEnglish && (AddressTitle || AdressTitle)) || AddressTitleInEnglish,
    FullAddress: info.FullAddress ?? '',
    City: info.City ?? '',
    Country: info.Country ?? '',
    Instructions: info.Instructions ?? '',
    Latitude: start.latitude,
    Longitude: start.longitude,
  };
  // Another new one may be on its way already.
  const ownId = useId();
  const { answers, answer, save, isSaving } = useEdit(['address', info.Id ?? ownId], stored, async (changes) => {
    if (info.Id) await changeAddress(info, changes);
    else {
      // The first address becomes the default. Since the list may look empty before it is read,
      // saved.data has to be there as well; without it the address is saved as not default.
      const IsDefault = !!saved.data && !saved.list.length;
      const address = { ...stored, ...changes, AddressTitleId: info.AddressTitleId, IsDefault };
      // A new address is sent whole, with the changes laid over the stored values, whereas a saved
      // one sends its changes only.
      await asNew(address, (Id) => saveAddress({ ...address, Id }));
    }
    showToast(t({ en: 'Address saved successfully', bn: 'ঠিকানা সফলভাবে আপডেট হয়েছে' }), 'success');
    // The user may have moved on while saving. Only a page still in front navigates back;
    // otherwise it just closes itself.
    if (page.isInFront()) backTo(fromProfile ? 'EditProfile_Screen' : 'addressEdit');
    else page.close();
  });

  // The coordinates are kept at once, so they hold even if the search fails. The flag is cleared
  // before the search and read when its result arrives: if the user typed an address in between,
  // FullAddress is left alone, while the other found fields are still taken over.
  function find(picked: Place) {
    answer({ Latitude: picked.latitude, Longitude: picked.longitude });
    isTyped.current = false;
    addressAt.mutate(picked, {
      onSuccess: ({ FullAddress, ...found }) => answer({ ...found, ...(!isTyped.current && { FullAddress }) }),
    });
  }

  // Not once the map is there: on a phone without its vendor's services it never comes.
  const open = useEffectEvent(() => {
    // A saved address that has its text is not looked up on opening, which would replace the
    // user's wording.
    if (!info.FullAddress) find(start);
  });
  useEffect(() => open(), []);

  // Saving waits for both the map and the search, so that the place and its address belong
  // together.
  return (
    <View style={sharedStyles.flex}>
      <PinMap
        region={around(start, SPAN)}
        minZoom={16}
        onReady={() => setMoving(false)}
        onMotion={setMoving}
        onMove={find}
      />
      <AddressDetailsSheet
        address={{ ...info, ...answers }}
        search={addressAt.status}
        onChange={(change) => {
          // Once set, the flag survives edits of other fields: typing the address and then the
          // instructions leaves it true until the next find.
          isTyped.current ||= 'FullAddress' in change;
          answer(change);
        }}
      />
      <Footer>
        <PositiveButton text={t('driver:save')} isLoading={isMoving || addressAt.isPending} onPress={save} />
      </Footer>
      {isSaving && <BusyLayer />}
    </View>
  );
}
