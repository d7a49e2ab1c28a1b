import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleFont, scaleHeight } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { Icons, type IconsProps } from '../icons/icons';
import { withOpener } from './opener';

type Props = Pick<IconsProps, 'type' | 'name' | 'size' | 'color'> & {
  /** Label for screen readers: one or two words that say what the button does. */
  label: AnyText;
  onPress?: () => void;
  disabled?: boolean;
  /** Size of a square behind the icon, before scaling to the screen. By default, there is no square. */
  box?: number;
  background?: ColorValue;
  iconStyle?: StyleProp<TextStyle>;
  /** Style of the outer view, for example its position. The touch area may extend beyond this view. */
  style?: StyleProp<ViewStyle>;
};

const MIN_TOUCH_SIZE = 44;

/** Button that consists of an icon. Its touch area is at least 44 points wide and high, however small the icon is. */
export function IconButton({
  label,
  onPress,
  disabled,
  box,
  background,
  iconStyle,
  style,
  size = 20,
  ...icon
}: Props) {
  const side = box ? scaleHeight(box) : scaleFont(size);
  const touchMargin = Math.max(0, (MIN_TOUCH_SIZE - side) / 2);
  return (
    <View style={[{ width: side, height: side }, style]}>
      <TouchableOpacity
        accessibilityLabel={i18n.t(label)}
        accessibilityRole="button"
        activeOpacity={0.7}
        disabled={disabled}
        onPress={withOpener(onPress)}
        style={{ margin: -touchMargin, padding: touchMargin }}
      >
        <View style={[styles.box, { width: side, height: side, backgroundColor: background }]}>
          <Icons size={size} color={COLORS.HAITI} style={iconStyle} {...icon} />
        </View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderRadius: scaleHeight(6) },
});
