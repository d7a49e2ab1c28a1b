import { type StyleProp, StyleSheet, TextInput, type ViewStyle } from 'react-native';

export interface QrScannerProps {
  onCode: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** In a browser the code's text is typed, or pasted, and sent with Enter. */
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
