/*
 * Mounts the scanner only after `useCamera` reports permission, so until then the page shows just
 * its close button. The text of a code goes unchanged to the callback in the route's parameters,
 * and then the page navigates to the form.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { QrScanner } from '@/platform/qr_scanner';
import { belowStatusBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useCamera } from './use_camera';

/** Scans one QR code, and returns its text to the withdrawal form for validation. */
export function QRScanner() {
  const navigation = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'QRScanner'>>();
  // `goBack` is also the way out that the hook offers when permission is refused.
  const isAllowed = useCamera(navigation.goBack);

  // The callback runs before the navigation. If the page was opened without parameters, the text
  // is dropped and the navigation still happens.
  const handleCode = (text: string) => {
    params?.onReceiveAddress(text);
    navigation.navigate(SCREENS_CONFIG.WALLETS.SEND_RECEIVE); // returns to the withdrawal form, which keeps its input
  };
  return (
    <View style={styles.screen}>
      {isAllowed ? <QrScanner onCode={handleCode} /> : null}
      <CloseButton size={20} onPress={navigation.goBack} style={styles.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  close: { position: 'absolute', top: belowStatusBar(scaleHeight(50)), right: scaleWidth(20) },
});
