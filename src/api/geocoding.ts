import { useMutation } from '@tanstack/react-query';
import type { Place } from '#/device/map/types';
import { GEO_CODING_API } from '#/settings';
import { askMaps } from './maps';

interface GeocodingReply {
  results?: { formatted_address: string; address_components: { types: string[]; long_name: string }[] }[];
}

export async function addressAt(place: Place) {
  const reply = await askMaps<GeocodingReply>(GEO_CODING_API, { latlng: place });
  if (!reply?.results) throw new Error('The maps service did not answer');
  const [found] = reply.results;
  const component = (type: string) => found?.address_components.find(({ types }) => types[0] === type)?.long_name ?? '';
  return {
    FullAddress: found?.formatted_address ?? '',
    City: component('administrative_area_level_2'),
    Country: component('country'),
  };
}

/** Looks up the address of a picked place. Once another place is picked, a late reply for this one is dropped. */
export const useAddressAt = () => useMutation({ mutationFn: addressAt });
