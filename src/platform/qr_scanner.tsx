import { CameraView } from 'expo-camera';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

export interface QrScannerProps {
  /** Called once, with the text of the first QR code. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows the camera and scans a QR code. Render it only after the user has granted access to the camera. */
export function QrScanner({ onCode, style }: QrScannerProps) {
  const [isDone, setIsDone] = useState(false);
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
