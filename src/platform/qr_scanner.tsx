import { CameraView } from 'expo-camera';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

export interface QrScannerProps {
  /** Gets the text of the first code; later ones are not read. */
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The camera's picture. Draw it once the app may use the camera: it asks for nothing itself. */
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
