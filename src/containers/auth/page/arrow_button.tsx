import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

type Props = {
  /** For screen readers. */
  name: TextKey;
  /** While the promise it returns is pending, further presses do nothing: it must settle. */
  onPress: () => unknown;
};

/** Sends a form off. */
export const ArrowButton = ({ name, onPress }: Props) => (
  <BaseButton
    gradient
    accessibilityLabel={i18n.t(name)}
    onPress={onPress}
    style={styles.round}
    gradientStyle={styles.round}
  >
    <Icons type="ant" name="arrowright" size={24} color={COLORS.HAITI} />
  </BaseButton>
);

const DIAMETER = scaleHeight(60);
const styles = StyleSheet.create({
  round: { width: DIAMETER, height: DIAMETER, borderRadius: DIAMETER / 2 },
});
