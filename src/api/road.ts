import { useQuery } from '@tanstack/react-query';
import type { Place } from '#/device/map/types';
import { DIRECTIONS_API } from '#/settings';
import { askMaps } from './maps';

interface DirectionsReply {
  routes?: { overview_polyline?: { points?: string } }[];
}

async function roadBetween(origin: Place, destination: Place) {
  const reply = await askMaps<DirectionsReply>(DIRECTIONS_API, { origin, destination });
  if (!reply) throw new Error('The maps service did not answer');
  return pointsOf(reply.routes?.[0]?.overview_polyline?.points ?? '');
}

/** The points of the road between two places; none until it is known, and none if nobody knows it. */
export function useRoad(from: Place | undefined, to: Place) {
  const { data } = useQuery({
    queryKey: ['road', from, to],
    queryFn: () => roadBetween(from!, to),
    enabled: !!from,
    staleTime: Infinity,
  });
  return data ?? [];
}

/**
 * The vendor's shorthand for a line: each value is what it differs from the one before, in hundred thousandths of a
 * degree, five bits to a letter, the lowest first. The first bit is the sign.
 */
export function pointsOf(line: string): Place[] {
  const steps = (line.match(/[_-~]*[?-^]/g) ?? []).map((letters) => {
    const value = [...letters].reduceRight((sum, letter) => 32 * sum + ((letter.charCodeAt(0) - 63) % 32), 0);
    return value % 2 ? -(value + 1) / 2 : value / 2;
  });
  let [latitude, longitude] = [0, 0];
  return steps.flatMap((step, index) => {
    if (index % 2 === 0) {
      latitude += step;
      return [];
    }
    longitude += step;
    return [{ latitude: latitude / 1e5, longitude: longitude / 1e5 }];
  });
}
