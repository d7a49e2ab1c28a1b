import { type StyleProp, StyleSheet, TextInput, type ViewStyle } from 'react-native';

export interface QrScannerProps {
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows a text field instead of the camera. Enter the text of a QR code and press Enter to simulate a scan. */
export const QrScanner = ({ onCode, style }: QrScannerProps) => (
  <TextInput
    accessibilityLabel="QR code"
    autoFocus
    onSubmitEditing={({ nativeEvent }) => onCode(nativeEvent.text)}
    placeholder="QR code"
    style={[styles.field, style]}
  />
);

const styles = StyleSheet.create({ field: { flex: 1, fontSize: 18, textAlign: 'center' } });
