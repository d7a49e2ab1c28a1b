/*
 * A narrower, lower `BaseButton` with a gradient and a fixed label for staking.
 */
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';

type Props = { disabled?: boolean; onPress: () => unknown };

export const StakeButton = ({ disabled, onPress }: Props) => (
  <BaseButton
    gradient
    text="staking:common.stake"
    disabled={disabled}
    onPress={onPress}
    style={styles.button}
    gradientStyle={styles.gradient}
    textStyle={TEXT.label}
  />
);

/**
 * Both heights must match, because the gradient has its own height inside the button. The width
 * follows the label, but has a minimum.
 */
const styles = StyleSheet.create({
  button: { width: 'auto', minWidth: scaleWidth(90), height: 44 },
  gradient: { height: 44 },
});
