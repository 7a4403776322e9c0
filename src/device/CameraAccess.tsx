import { useCameraPermissions } from 'expo-camera';
import { useEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Linking } from 'react-native';
import { watchFront } from './front';

export interface CameraAccessProps {
  /** Stands there as long as the camera may not be used; it is given the way to allow it. */
  refused: (allow: () => void) => ReactNode;
}

/** Asks the user for the camera, and holds what shows its picture. */
export function CameraAccess({ refused, children }: PropsWithChildren<CameraAccessProps>) {
  const [permission, ask, look] = useCameraPermissions();
  const mayAsk = permission && !permission.granted && permission.canAskAgain;
  useEffect(() => {
    if (mayAsk) void ask();
  }, [mayAsk, ask]);
  // The user may come back from the settings, where he has allowed it.
  useEffect(() => watchFront((isInFront) => void (isInFront && look())), [look]);
  if (!permission) return null;
  // Who has refused for good isn't asked any more.
  return permission.granted ? children : refused(permission.canAskAgain ? ask : () => Linking.openSettings());
}
