import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useServedAddresses } from '#/api/customers';
import type { useAddressAt } from '#/api/geocoding';
import { CardOverMap } from '#/components/basics/CardOverMap';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Loader } from '#/components/basics/Loader';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { getLocation } from '#/device/location';
import { around, Circle, type Place } from '#/device/map';
import type { AddressRecord } from '#/records/addresses';
import { DEFAULT_MAP_POINT } from '#/settings';
import { AddressPicker } from './AddressPicker';
import { PinMap } from './PinMap';

/** Of the map at first, in degrees: the whole area is seen. */
const SPAN = 0.0899;
/** How far around the pin the area reaches, in metres. */
const REACH = 3000;

export type Area = Partial<AddressRecord>;

interface Props {
  area: Area | null;
  /** What the user has picked himself is told apart from what was filled in for him. */
  onChange: (area: Area, isChosen?: boolean) => void;
  /** Looks up addresses, also for whoever has turned to another page meanwhile. */
  search: ReturnType<typeof useAddressAt>;
}

const isSaved = (area: Area | null) => !!(area?.Id || area?.AddressTitleId);

/** Where something is needed or offered: a saved address, or any place on the map, with its address. */
export function AreaPicker({ area, onChange, search }: Props) {
  const { isLoading, defaultAddress } = useServedAddresses(true);
  /** Where the user moved the map, or where it opened. */
  const [seen, setSeen] = useState(around(DEFAULT_MAP_POINT, SPAN));
  const [isMoving, setMoving] = useState(false);
  const [isLocated, setLocated] = useState(false);
  /** The user's own words say more than the map. */
  const [words, setWords] = useState('');

  const { Latitude: latitude, Longitude: longitude } = area ?? {};
  const place = latitude && longitude ? { latitude, longitude } : undefined;
  const isSeen = !place || (place.latitude === seen.latitude && place.longitude === seen.longitude);
  const region = isSeen ? seen : around(place, SPAN);

  function pick({ latitude: Latitude, longitude: Longitude }: Place, isChosen?: boolean) {
    const at = { Latitude, Longitude };
    const known = words || (!place && !isSaved(area) && area?.FullAddress);
    if (known) {
      setWords(known);
      return onChange({ ...at, FullAddress: known }, isChosen);
    }
    onChange({ ...at, FullAddress: '' }, isChosen);
    search.mutate(
      { latitude: Latitude, longitude: Longitude },
      // Where no address is known, the place itself says where it is.
      {
        onSettled: (found) =>
          onChange({ ...at, FullAddress: found?.FullAddress || `${Latitude.toFixed(4)}, ${Longitude.toFixed(4)}` }),
      },
    );
  }

  // Whoever has no address to begin with begins where he is.
  const isShown = !!place || isLocated;
  const isLost = !isShown && !isLoading && !(defaultAddress?.Latitude && !area?.FullAddress);
  const begin = useEffectEvent((here?: Place) => {
    setLocated(true);
    if (!here || place) return;
    if (area?.FullAddress) setSeen(around(here, SPAN));
    else pick(here);
  });
  useEffect(() => {
    if (!isLost) return;
    getLocation().then(
      ({ coords }) => begin(coords),
      () => begin(),
    );
  }, [isLost]);

  return (
    <View style={sharedStyles.flex}>
      {isShown ? (
        <PinMap
          region={region}
          onMotion={setMoving}
          onMove={(moved) => {
            setSeen(moved);
            pick(moved, true);
          }}
        >
          {!isMoving && <Circle middle={region} radius={REACH} fill={`${COLOR_PRIMARY}26`} />}
        </PinMap>
      ) : (
        <Loader />
      )}
      <CardOverMap style={{ padding: CONTENT_SPACING / 2 }}>
        <AddressPicker
          isOwn
          selectedAddress={area}
          selectAddress={(chosen, isChosen) => {
            search.reset();
            setWords(isSaved(chosen) ? '' : (chosen.FullAddress ?? ''));
            onChange(chosen, isChosen);
          }}
        />
      </CardOverMap>
    </View>
  );
}
