import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useRef, type ReactNode } from 'react';
import { Linking, StyleSheet } from 'react-native';
import './codeReader';
import { watchFront } from './front';

interface Props {
  /** The text of the first code that is seen; those after it don't count. */
  onRead: (text: string) => void;
  /** Stands there as long as the camera may not be used; it is given the way to allow it. */
  refused: (allow: () => void) => ReactNode;
}

/** The camera's picture, in which it looks for one QR code. To look for another it is drawn anew. */
export function CodeScanner({ onRead, refused }: Props) {
  const [permission, ask, look] = useCameraPermissions();
  const isRead = useRef(false);
  const isOpen = permission && !permission.granted && permission.canAskAgain;
  useEffect(() => {
    if (isOpen) void ask();
  }, [isOpen, ask]);
  // The user may come back from the settings, where he has allowed it.
  useEffect(() => watchFront((isInFront) => void (isInFront && look())), [look]);

  function read({ data }: { data: string }) {
    if (isRead.current) return;
    isRead.current = true;
    onRead(data);
  }
  if (!permission) return null;
  // Who has refused for good isn't asked any more.
  if (!permission.granted) return refused(permission.canAskAgain ? ask : () => Linking.openSettings());
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={read}
    />
  );
}
