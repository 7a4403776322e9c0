import type { PropsWithChildren } from 'react';

export interface Place {
  latitude: number;
  longitude: number;
}

/** A part of the map: its middle, and how many degrees of it are seen. */
export interface Region extends Place {
  latitudeDelta: number;
  longitudeDelta: number;
}

export const around = ({ latitude, longitude }: Place, span: number): Region => ({
  latitude,
  longitude,
  latitudeDelta: span,
  longitudeDelta: span,
});

/** In degrees, some 500 m: closer there is nothing to see. */
const LEAST_SPAN = 0.005;

/** What shows all of these places, with some room around them. */
export function regionOf(places: Place[]): Region {
  const [south, north] = ends(places.map(({ latitude }) => latitude));
  const [west, east] = ends(places.map(({ longitude }) => longitude));
  return {
    latitude: (south + north) / 2,
    longitude: (west + east) / 2,
    latitudeDelta: Math.max(1.6 * (north - south), LEAST_SPAN),
    longitudeDelta: Math.max(1.6 * (east - west), LEAST_SPAN),
  };
}

/** Thousands of points are too many for a call of `Math.min`. */
const ends = (values: number[]) =>
  values.reduce(([least, most], value) => [Math.min(least, value), Math.max(most, value)], [Infinity, -Infinity]) as [
    number,
    number,
  ];

export interface MapProps extends PropsWithChildren {
  /** What the map shows at first; another region moves it there, unless it is the one that `onMove` told. */
  region: Region;
  /** How far it can be zoomed out: 0 is the whole world, 16 a few streets. */
  minZoom?: number;
  /** It takes no touches. */
  locked?: boolean;
  onReady?: () => void;
  /** It has begun to move, be it under the finger or gliding on, or rests again. */
  onMotion?: (isMoving: boolean) => void;
  /** The user has moved the map, and this is what he sees now. */
  onMove?: (seen: Region) => void;
}

/** Whatever stands on the map; its middle lies on the place. To a new place it glides. */
export interface MarkerProps extends PropsWithChildren {
  at: Place;
  onPress?: () => void;
}

export interface LineProps {
  places: Place[];
  color: string;
  width: number;
}

export interface CircleProps {
  middle: Place;
  /** In metres. */
  radius: number;
  fill: string;
}
