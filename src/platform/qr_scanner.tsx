import { CameraView } from 'expo-camera';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { requestCameraPermission } from './camera_permission';
import { platformOS } from './os';

export interface QrScannerProps {
  /** Gets the text of the first code; later ones are not read. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The camera's picture. On Android it asks for the camera itself; on iPhones the screen around it does. */
export function QrScanner({ onCode, style }: QrScannerProps) {
  const [isDone, setIsDone] = useState(false);
  const [isAllowed, setIsAllowed] = useState(platformOS.isIOS);

  useEffect(() => {
    if (!platformOS.isIOS) requestCameraPermission().then((answer) => setIsAllowed(answer === 'granted'));
  }, []);

  if (!isAllowed) return null;
  const read = ({ data }: { data: string }) => {
    setIsDone(true);
    onCode(data);
  };
  return (
    <CameraView
      barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
      onBarcodeScanned={isDone ? undefined : read}
      style={[styles.camera, style]}
    />
  );
}

const styles = StyleSheet.create({ camera: { flex: 1 } });
