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
  width?: number;
}

export interface CircleProps {
  middle: Place;
  /** In metres. */
  radius: number;
  fill: string;
}
