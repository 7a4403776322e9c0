import type { Place } from '#/device/map/types';
import { DISTANCE_MATRIX_API, ROADSIDE_BASE } from '#/settings';
import { askMaps } from './maps';

interface DistanceReply {
  rows?: { elements?: { distance?: { text?: string } }[] }[];
}

/** How far those who help on the road have to drive, in kilometres; nothing when nobody can tell. */
export async function roadsideDistance(place: Place) {
  const reply = await askMaps<DistanceReply>(DISTANCE_MATRIX_API, { origins: place, destinations: ROADSIDE_BASE });
  const [, number, unit] = /^([\d.,]+) *(k?m)$/.exec(reply?.rows?.[0]?.elements?.[0]?.distance?.text ?? '') ?? [];
  const distance = Number(number?.replaceAll(',', '') ?? NaN);
  return Number.isNaN(distance) ? undefined : unit === 'm' ? distance / 1000 : distance;
}
