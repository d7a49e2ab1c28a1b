import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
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
  return (
    <IconButton
      label="spoken:back"
      name="arrow_back"
      size={16}
      color={COLORS.EBONY_CLAY}
      iconStyle={arrowStyle}
      onPress={() => (onPress ? onPress() : navigation?.goBack())}
      style={[styles.place, style]}
    />
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: SIZES.HEADER_TOP,
    left: scaleWidth(20),
  },
});
