import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { MapProps, Place, Region } from './types';

const SIDES = ['latitude', 'longitude', 'latitudeDelta', 'longitudeDelta'] as const;

/**
 * Leads a map to each new region, once it can be moved, and passes on what the user moves: it also comes to rest when
 * it opens and where it was led.
 */
export function useMoves(region: Region, lead: ((region: Region) => void) | undefined, onMove: MapProps['onMove']) {
  const last = useRef<Region>(null);
  const show = useEffectEvent((wanted: Region) => {
    if (SIDES.some((side) => wanted[side] !== last.current?.[side])) lead?.(wanted);
    last.current = wanted;
  });
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  const canMove = !!lead;
  useEffect(() => {
    if (canMove) show({ latitude, longitude, latitudeDelta, longitudeDelta });
  }, [canMove, latitude, longitude, latitudeDelta, longitudeDelta]);
  return (seen: Region) => {
    if (isSame(seen, last.current ?? region, seen.latitudeDelta / 500)) return;
    last.current = seen;
    onMove?.(seen);
  };
}

/** Maps round to pixels: a difference of a pixel or so is no move by the user. */
const isSame = (one: Place, other: Place, pixel: number) =>
  Math.abs(one.latitude - other.latitude) < pixel && Math.abs(one.longitude - other.longitude) < pixel;

const GLIDE_TIME = 300;

/** Where a marker stands on its way to a new place. */
export function useGlide({ latitude, longitude }: Place): Place {
  const [place, setPlace] = useState({ latitude, longitude });
  const reached = useRef(place);
  useEffect(() => {
    const from = reached.current;
    if (from.latitude === latitude && from.longitude === longitude) return;
    const start = performance.now();
    let frame = requestAnimationFrame(function step(now) {
      const part = Math.min(Math.max(now - start, 0) / GLIDE_TIME, 1);
      reached.current = {
        latitude: from.latitude + (latitude - from.latitude) * part,
        longitude: from.longitude + (longitude - from.longitude) * part,
      };
      setPlace(reached.current);
      if (part < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [latitude, longitude]);
  return place;
}
