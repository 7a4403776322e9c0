import { useState } from 'react';
import { pickPicture, type Picture, type PictureSize } from '#/device/camera';
import { Camera } from './Camera';
import type { useCamera as useSystemCamera } from './useCamera';

interface Wish {
  shape: PictureSize | false;
  fulfil: (picture?: Picture | Promise<Picture | undefined>) => void;
}

/**
 * Android's camera is an app of its own. A phone with little memory ends this one behind it, and what the picture is for
 * would be lost.
 */
export const useCamera: typeof useSystemCamera = (title) => {
  const [wish, setWish] = useState<Wish>();
  function end(picture?: Parameters<Wish['fulfil']>[0]) {
    wish?.fulfil(picture);
    setWish(undefined);
  }
  return [
    (shape) => new Promise((fulfil) => setWish({ shape, fulfil })),
    wish && (
      <Camera
        title={title}
        shape={wish.shape}
        onTaken={end}
        onClose={() => end()}
        onFailure={() => end(pickPicture('camera', wish.shape))}
      />
    ),
  ];
};
