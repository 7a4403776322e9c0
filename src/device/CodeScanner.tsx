import { CameraView, useCameraPermissions } from 'expo-camera';
import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import './codeReader';

interface Props {
  /** The text of the first code that is seen; those after it don't count. */
  onRead: (text: string) => void;
  /** Stands there as long as the camera may not be used; it is given the way to ask again. */
  refused: (askAgain: () => void) => ReactNode;
}

/** The camera's picture, in which it looks for one QR code. To look for another it is drawn anew. */
export function CodeScanner({ onRead, refused }: Props) {
  const [permission, ask] = useCameraPermissions();
  const isRead = useRef(false);
  const isOpen = permission && !permission.granted && permission.canAskAgain;
  useEffect(() => {
    if (isOpen) void ask();
  }, [isOpen, ask]);

  function read({ data }: { data: string }) {
    if (isRead.current) return;
    isRead.current = true;
    onRead(data);
  }
  if (!permission) return null;
  if (!permission.granted) return refused(ask);
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={read}
    />
  );
}
