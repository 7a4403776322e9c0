import { useMutation } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { failureText } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useAddressAt } from '#/api/geocoding';
import { useSaveAddress } from '#/api/lists';
import { useNewId } from '#/api/useNewId';
import { PositiveButton } from '#/components/basics/Button';
import { BusyLayer, Loader } from '#/components/basics/Loader';
import { sharedStyles } from '#/components/basics/styles';
import { Footer } from '#/components/page/Footer';
import { Screen } from '#/components/page/Screen';
import { getLocation } from '#/device/location';
import type { Place } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { backTo, useParams, useUnfinished } from '#/navigation';
import type { AddressRecord, AddressSavePayload } from '#/records/addresses';
import { isSameAddress } from '#/records/savedAddresses';
import { DEFAULT_MAP_POINT } from '#/settings';
import { showToast } from '#/state/toast';
import { AddressDetailsSheet } from './AddressDetailsSheet';
import { AddressMapView } from './AddressMapView';

const blank = { FullAddress: '', City: '', Country: '', Instructions: '' };

/** A new address starts where the user is, a saved one where it lies. */
export default function AddressForm() {
  const { info } = useParams('addressForm');
  const { Latitude: latitude, Longitude: longitude } = info;
  const [start, setStart] = useState<Place | null>(latitude && longitude ? { latitude, longitude } : null);
  useEffect(() => {
    if (start) return;
    getLocation().then(
      ({ coords }) => setStart({ latitude: coords.latitude, longitude: coords.longitude }),
      () => setStart(DEFAULT_MAP_POINT),
    );
  }, [start]);
  return <Screen>{start ? <AddressOnMap info={info} start={start} /> : <Loader />}</Screen>;
}

function AddressOnMap({ info, start }: { info: AddressRecord; start: Place }) {
  const { t, isBn } = useTexts();
  const { fromProfile } = useParams('addressForm');
  useUnfinished();
  const saved = useSaveAddress();
  const asNew = useNewId(ApiEndpoints.GET_ADDRESS_LIST, {}, ({ UserAddresses }) => UserAddresses, isSameAddress);
  const save = useMutation({
    mutationFn(address: AddressSavePayload) {
      const send = (Id?: number) => saved.mutateAsync({ ...address, Id });
      return address.Id ? send(address.Id) : asNew(address, send);
    },
    onError: (error) => showToast(failureText(error)),
  });
  const addressAt = useAddressAt();
  const [isReady, setReady] = useState(false);
  const [place, setPlace] = useState(start);
  const [address, setAddress] = useState(() => {
    const { AddressTitle, AdressTitle, AddressTitleInEnglish, ...others } = info;
    const title = AddressTitleInEnglish && (isBn ? AddressTitle || AdressTitle : AddressTitleInEnglish);
    return { ...blank, ...others, AddressTitle: title || '', isTyped: false };
  });

  function find(picked: Place) {
    setPlace(picked);
    setAddress((current) => ({ ...current, isTyped: false }));
    addressAt.mutate(picked, {
      onSuccess: ({ FullAddress, ...found }) =>
        setAddress((current) => ({ ...current, ...found, ...(!current.isTyped && { FullAddress }) })),
    });
  }

  function open() {
    setReady(true);
    if (!info.FullAddress) find(start);
  }

  function submit() {
    const { isTyped, ...fields } = address;
    save.mutate(
      { ...fields, IsDefault: !!info.IsDefault, Latitude: place.latitude, Longitude: place.longitude },
      {
        onSuccess() {
          showToast(t({ en: 'Address saved successfully', bn: 'ঠিকানা সফলভাবে আপডেট হয়েছে' }), 'success');
          backTo(fromProfile ? 'EditProfile_Screen' : 'addressEdit', { addressUpdate: true });
        },
      },
    );
  }

  return (
    <View style={sharedStyles.flex}>
      <AddressMapView start={start} onReady={open} onMove={find} />
      <AddressDetailsSheet
        address={address}
        search={addressAt.status}
        onChange={(change) =>
          setAddress((current) => ({ ...current, ...change, isTyped: current.isTyped || 'FullAddress' in change }))
        }
      />
      {isReady && (
        <Footer>
          <PositiveButton text={t('driver:save')} isLoading={addressAt.isPending} onPress={submit} />
        </Footer>
      )}
      {save.isPending && <BusyLayer />}
    </View>
  );
}
