/*
 * Shows a back arrow at a fixed place and, inside a navigator, makes it known to `touchGuard`. The
 * arrow and the guard share one press handler, so both lead to the same action.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { scaleWidth } from '@/platform/scale';
import { touchGuard } from '@/platform/touch_guard';
import { IconButton } from './icon_button';

type Props = {
  /** Called on press. By default, the app goes back one screen. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<TextStyle>;
};

export function BackButton({ onPress, style, arrowStyle }: Props) {
  // The navigation context is undefined in sheets, because they are outside of the navigator.
  const navigation = useContext(NavigationContext);
  // A given `onPress` replaces going back, it doesn't precede it. In a sheet without `onPress`, a
  // press does nothing.
  const press = useLatest(() => (onPress ? onPress() : navigation?.goBack()));
  useEffect(
    () => navigation && touchGuard.addBackButton({ isFocused: navigation.isFocused, press }),
    [navigation, press],
  );

  return (
    <View
      onStartShouldSetResponderCapture={() => {
        // The capture handler runs before the arrow gets the touch, so the guard hears of it
        // first. Returning false then leaves the touch to the arrow.
        if (navigation) touchGuard.handleBackTouch();
        return false;
      }}
      style={[styles.place, style]}
    >
      <IconButton
        label="spoken:back"
        name="arrow_back"
        size={16}
        color={COLORS.EBONY_CLAY}
        iconStyle={arrowStyle}
        onPress={press}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: SIZES.HEADER_TOP,
    left: scaleWidth(20),
  },
});
