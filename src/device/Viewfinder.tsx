import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { Picture } from './camera';
import { CameraAccess, type CameraAccessProps } from './CameraAccess';

export interface Shutter {
  take: () => Promise<Picture>;
}

interface Props extends CameraAccessProps {
  ref: Ref<Shutter>;
  facing: 'back' | 'front';
  isLit: boolean;
  /** From here on a picture can be taken. */
  onReady: () => void;
  /** There is no camera, or it can't be opened. */
  onFailure: () => void;
}

/** Large enough to be reduced for every form, and small enough for a phone with little memory. */
const SIZE = '2048x1536';

/** The whole picture that the camera sees, fitted into the box around, and its shutter. */
export function Viewfinder({ ref, facing, isLit, onReady, onFailure, refused }: Props) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({ take: () => camera.current!.takePictureAsync() }));
  return (
    <CameraAccess refused={refused}>
      <CameraView
        ref={camera}
        facing={facing}
        enableTorch={isLit}
        ratio="4:3"
        pictureSize={SIZE}
        onCameraReady={onReady}
        onMountError={onFailure}
        style={StyleSheet.absoluteFill}
      />
    </CameraAccess>
  );
}
