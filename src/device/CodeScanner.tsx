import { CameraView } from 'expo-camera';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { CameraAccess, type CameraAccessProps } from './CameraAccess';
import './codeReader';

interface Props extends CameraAccessProps {
  /** The text of the first code that is seen; those after it don't count. */
  onRead: (text: string) => void;
}

/** The camera's picture, in which it looks for one QR code. To look for another it is drawn anew. */
export function CodeScanner({ onRead, refused }: Props) {
  const isRead = useRef(false);

  function read({ data }: { data: string }) {
    if (isRead.current) return;
    isRead.current = true;
    onRead(data);
  }
  return (
    <CameraAccess refused={refused}>
      <CameraView
        style={StyleSheet.absoluteFill}
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={read}
      />
    </CameraAccess>
  );
}
