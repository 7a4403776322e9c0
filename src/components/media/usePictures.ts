import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { newPictures, savedImages, type ImageLinkEntry } from './pictures';

/**
 * The pictures of a `MultiImageUploader`. The screen holds them, so that they go on their way while another step of a
 * form is shown; `images` are those that have arrived.
 */
export function usePictures(folder: string, earlier?: ImageLinkEntry[]) {
  const [{ state, ...pictures }] = useState(() => newPictures(folder, earlier));
  const all = useStore(state);
  useEffect(() => pictures.stop, [pictures.stop]);
  const status = (['sending', 'failed'] as const).find((worst) => all.some((one) => one.status === worst)) ?? 'saved';
  return { ...pictures, all, status, images: savedImages(all) };
}

export type Pictures = ReturnType<typeof usePictures>;
