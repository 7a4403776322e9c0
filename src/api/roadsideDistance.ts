import { fetchJson } from '#/device/fetchJson';
import type { Place } from '#/device/map/types';
import { DISTANCE_MATRIX_API, GOOGLE_MAP_API, ROADSIDE_BASE } from '#/settings';

interface DistanceReply {
  rows?: { elements?: { distance?: { text?: string } }[] }[];
}

/** How far those who help on the road have to drive, in kilometres; nothing when nobody can tell. */
export async function roadsideDistance({ latitude, longitude }: Place) {
  const query = `&origins=${latitude},${longitude}&destinations=${ROADSIDE_BASE}&key=${GOOGLE_MAP_API}`;
  const reply = await fetchJson<DistanceReply>(DISTANCE_MATRIX_API + query, { timeLimit: 8000 });
  const [, number, unit] = /^([\d.,]+) *(k?m)$/.exec(reply?.rows?.[0]?.elements?.[0]?.distance?.text ?? '') ?? [];
  const distance = Number(number?.replaceAll(',', '') ?? NaN);
  return Number.isNaN(distance) ? undefined : unit === 'm' ? distance / 1000 : distance;
}
