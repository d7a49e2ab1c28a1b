import type { PropsWithChildren } from 'react';
import {
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { COLORS, INK } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { IconButton } from '../buttons/icon_button';
import { Icons } from '../icons/icons';

export type CheckBoxProps = PropsWithChildren<{
  text?: AnyText;
  isChecked: boolean;
  onPress: () => void;
  hitSlop?: Insets;
  disabled?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  /** Called when the user presses the info button beside the label. Without this function, the button is hidden. */
  onPressInfo?: () => void;
  /** Called with the layout of the info button, so that the caller can show an explanation next to the button. */
  onLayout?: ViewProps['onLayout'];
  style?: StyleProp<ViewStyle>;
}>;

export const Tick = () => <Icons type="materialCommunity" name="check" size={16} color={COLORS.HAITI} />;

export const InfoButton = ({
  onPress,
  onLayout,
}: {
  onPress: () => void;
  onLayout: ViewProps['onLayout'];
}) => (
  <View onLayout={onLayout} style={checkBoxStyles.info}>
    <IconButton
      label="common:learn_more"
      type="entypo"
      name="info-with-circle"
      size={16}
      color={COLORS.CADET_BLUE}
      onPress={onPress}
    />
  </View>
);

export const checkBoxStyles = StyleSheet.create({
  box: {
    width: scaleHeight(24),
    height: scaleHeight(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    // The checkbox needs a border, because its light fill alone would hardly be visible on the page.
    borderColor: INK.quiet,
  },
  label: { color: INK.quiet, fontSize: scaleFont(12.5), lineHeight: scaleFont(15) },
  info: { marginLeft: scaleWidth(6) },
});
