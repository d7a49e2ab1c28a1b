import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import {
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { COLORS } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { Icons } from '../icons/icons';

type Props = {
  /** Goes back one screen when absent. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  arrowStyle?: StyleProp<TextStyle>;
  hitSlop?: Insets;
};

const HIT_SLOP = { left: 10, right: 20, top: 10, bottom: 10 };

export function BackButton({ onPress, style, arrowStyle, hitSlop }: Props) {
  const navigation = useContext(NavigationContext); // none above a sheet that lies over the navigator
  return (
    <TouchableOpacity
      accessibilityLabel={i18n.t('spoken:back')}
      accessibilityRole="button"
      activeOpacity={0.7}
      hitSlop={{ ...HIT_SLOP, ...hitSlop }}
      onPress={() => (onPress ? onPress() : navigation?.goBack())}
      style={[styles.button, style]}
    >
      <Icons name="arrow_back" size={16} style={[styles.arrow, arrowStyle]} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: scaleHeight(platformOS.isIOS ? 50 : 25),
    left: scaleWidth(20),
    // with the touch area around it, 44 points each way
    padding: 4,
    margin: -4,
  },
  arrow: { color: COLORS.EBONY_CLAY },
});
