import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { type ReactElement, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Shield, TouchBlocker } from '@/components/overlays/shield';
import { touchGuard } from '@/platform/touch_guard';
import type { RouteParams } from './routes/route_params';

type Props = { children: ReactElement; navigation: { isFocused: () => boolean } };

/**
 * Screen layout that ignores the repeated taps of an impatient user when a screen appears, or when the user returns to
 * it. Otherwise, these taps could press a button that the user hasn't seen yet.
 *
 * Also ignores taps on the previous screen while a slow phone is still rendering the next one. They would open a second
 * screen, or a sheet of the previous screen above the next one.
 */
export const shielded = ({ children, navigation }: Props) => (
  <View onStartShouldSetResponderCapture={() => !navigation.isFocused()} style={styles.screen}>
    {children}
    <ScreenShield />
  </View>
);

/**
 * Ignores impatient taps on a screen that has just appeared. Blocks all touches on a screen that is closing or covered
 * by another screen, so that two quick taps don't open two screens.
 */
function ScreenShield() {
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  // The screen moves until the end of its transition.
  useEffect(
    () => navigation.addListener('transitionEnd', () => touchGuard.protectNewContent()),
    [navigation],
  );
  return useIsFocused() ? <Shield /> : <TouchBlocker />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
