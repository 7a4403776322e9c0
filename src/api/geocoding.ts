import { useMutation } from '@tanstack/react-query';
import { fetchJson } from '#/device/fetchJson';
import type { Place } from '#/device/map/types';
import { GEO_CODING_API, GOOGLE_MAP_API } from '#/settings';

interface GeocodingReply {
  results?: { formatted_address: string; address_components: { types: string[]; long_name: string }[] }[];
}

export async function addressAt({ latitude, longitude }: Place) {
  const query = `&latlng=${latitude},${longitude}&key=${GOOGLE_MAP_API}`;
  // Whoever picks a place waits for its address, but not for long: he can type it.
  const reply = await fetchJson<GeocodingReply>(GEO_CODING_API + query, { timeLimit: 8000 });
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
