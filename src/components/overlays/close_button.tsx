import type { StyleProp, ViewStyle } from 'react-native';
import { COLORS } from '@/config/theme';
import { IconButton } from '../buttons/icon_button';

type Props = { onPress?: () => void; isDark?: boolean; size?: number; style?: StyleProp<ViewStyle> };

/** Close button at the top right of sheets, dialogs and modal pages. */
export const CloseButton = ({ onPress, isDark, size = 18, style }: Props) => (
  <IconButton
    label="common:close"
    type="ant"
    name="close"
    size={size}
    color={isDark ? COLORS.WHITE : COLORS.HAITI}
    box={30}
    background={isDark ? COLORS.RHINO_LIGHT_05 : COLORS.CATSKILL_WHITE}
    onPress={onPress}
    style={style}
  />
);
