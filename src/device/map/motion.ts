import { useEffect, useRef, useState } from 'react';
import type { MapProps, Place, Region } from './types';

/** A map also comes to rest when it opens and after a new region; only what the user moves is passed on. */
export function useMoves({ latitude, longitude }: Region, onMove: MapProps['onMove']) {
  const last = useRef<Place>({ latitude, longitude });
  useEffect(() => {
    last.current = { latitude, longitude };
  }, [latitude, longitude]);
  return ({ latitudeDelta, longitudeDelta, ...middle }: Region) => {
    if (isSame(middle, last.current, latitudeDelta / 500)) return;
    last.current = middle;
    onMove?.(middle);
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
