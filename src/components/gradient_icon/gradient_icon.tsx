import { LinearGradient } from 'expo-linear-gradient';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleFont, scaleHeight } from '@/platform/scale';
import type { IconName, IconSet } from '../icons/icon_sets';
import { Icons } from '../icons/icons';

type Props = {
  outerColor?: ColorValue;
  gradientColor1?: ColorValue;
  gradientColor2?: ColorValue;
  iconType?: IconSet;
  iconName?: IconName;
  /** Font size in points. It isn't scaled to the screen. */
  iconSize?: number;
  /** Style of the outer disc. */
  style?: StyleProp<ViewStyle>;
  /** Style of the inner disc. */
  iconStyle?: StyleProp<ViewStyle>;
};

/** Blue colours of a `GradientIcon`, for messages that are neither a success nor a warning. */
export const BLUE_BADGE = {
  outerColor: COLORS.PICTON_BLUE_01,
  gradientColor1: COLORS.CORNFLOWER_BLUE,
  gradientColor2: COLORS.HAVELOCK_BLUE,
};

/** Round badge with an icon. By default, it is a green check mark. */
export function GradientIcon({
  outerColor = COLORS.DOWNY_01,
  gradientColor1 = COLORS.DOWNY,
  gradientColor2 = COLORS.KEPPEL,
  iconType,
  iconName = 'check',
  iconSize = scaleFont(17),
  style,
  iconStyle,
}: Props) {
  return (
    <View style={[styles.outer, { backgroundColor: outerColor }, style]}>
      <LinearGradient colors={[gradientColor1, gradientColor2]} style={[styles.inner, iconStyle]}>
        <Icons type={iconType} name={iconName} color={COLORS.WHITE} style={{ fontSize: iconSize }} />
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  outer: {
    width: scaleHeight(100),
    height: scaleHeight(100),
    marginVertical: scaleHeight(18),
    borderRadius: scaleHeight(50),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  inner: {
    width: scaleHeight(58),
    height: scaleHeight(58),
    borderRadius: scaleHeight(29),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
