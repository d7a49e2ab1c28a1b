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
import { opening } from './opener';

type Props = Pick<IconsProps, 'type' | 'name' | 'size' | 'color'> & {
  /** What it does, in a word or two, for those who can't see the icon. */
  label: AnyText;
  onPress?: () => void;
  disabled?: boolean;
  /** Draws a square of this design size behind the icon. */
  box?: number;
  ground?: ColorValue;
  iconStyle?: StyleProp<TextStyle>;
  /** For its place: it takes up as much room as what is drawn. */
  style?: StyleProp<ViewStyle>;
};

const TOUCH = 44;

/** An icon that is pressed. However small it is, the finger finds 44 points each way. */
export function IconButton({
  label,
  onPress,
  disabled,
  box,
  ground,
  iconStyle,
  style,
  size = 20,
  ...icon
}: Props) {
  const side = box ? scaleHeight(box) : scaleFont(size);
  const beyond = Math.max(0, (TOUCH - side) / 2);
  return (
    <View style={[{ width: side, height: side }, style]}>
      <TouchableOpacity
        accessibilityLabel={i18n.t(label)}
        accessibilityRole="button"
        activeOpacity={0.7}
        disabled={disabled}
        onPress={opening(onPress)}
        style={{ margin: -beyond, padding: beyond }}
      >
        <View style={[styles.box, { width: side, height: side, backgroundColor: ground }]}>
          <Icons size={size} color={COLORS.HAITI} style={iconStyle} {...icon} />
        </View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderRadius: scaleHeight(6) },
});
