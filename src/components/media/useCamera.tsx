import type { ReactNode } from 'react';
import { pickPicture, type Picture, type PictureSize } from '#/device/camera';

/** Takes one picture; nothing when the user takes none. */
type TakePicture = (shape: PictureSize | false) => Promise<Picture | undefined>;

/** An iPhone's camera opens within the app, and a browser has its own way to one: there is nothing to draw for it. */
export const useCamera = (_title: string): [TakePicture, ReactNode] => [(shape) => pickPicture('camera', shape), null];
