import type { PropsWithChildren } from 'react';
import {
  type ColorValue,
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { COLORS, HIT_SLOP } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { Icons } from '../icons/icons';

export type CheckBoxProps = PropsWithChildren<{
  text?: AnyText;
  isChecked: boolean;
  onPress: () => void;
  hitSlop?: Insets;
  disabled?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  /** Adds an info button to the label. */
  onPressInfo?: () => void;
  /** Tells where the info button is. */
  onLayout?: ViewProps['onLayout'];
  style?: StyleProp<ViewStyle>;
}>;

export const Tick = ({ color }: { color: ColorValue }) => (
  <Icons type="materialCommunity" name="check" size={16} color={color} />
);

export const InfoButton = ({
  onPress,
  onLayout,
}: {
  onPress: () => void;
  onLayout: ViewProps['onLayout'];
}) => (
  <TouchableOpacity
    accessibilityLabel={i18n.t('common:learn_more')}
    accessibilityRole="button"
    activeOpacity={0.7}
    hitSlop={HIT_SLOP.MEDIUM}
    onLayout={onLayout}
    onPress={onPress}
    style={checkBoxStyles.info}
  >
    <Icons type="entypo" name="info-with-circle" size={16} color={COLORS.CADET_BLUE} />
  </TouchableOpacity>
);

export const checkBoxStyles = StyleSheet.create({
  box: {
    width: scaleHeight(24),
    height: scaleHeight(24),
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { color: COLORS.WATERLOO, fontSize: scaleFont(12.5), lineHeight: scaleFont(15) },
  info: { position: 'absolute', bottom: 0, left: scaleWidth(65) },
});
