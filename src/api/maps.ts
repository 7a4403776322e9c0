import { fetchJson } from '#/device/fetchJson';
import type { Place } from '#/device/map/types';
import { GOOGLE_MAP_API } from '#/settings';

const written = (value: Place | string) => (typeof value === 'string' ? value : `${value.latitude},${value.longitude}`);

/** What the maps vendor answers, or nothing. Nobody waits long for it: whoever asks can do without. */
export function askMaps<Reply>(address: string, question: Record<string, Place | string>) {
  const query = Object.entries({ ...question, key: GOOGLE_MAP_API }).map(
    ([name, value]) => `&${name}=${written(value)}`,
  );
  return fetchJson<Reply>(address + query.join(''), { timeLimit: 8000 });
}
