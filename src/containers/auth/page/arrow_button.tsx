import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

type Props = {
  /** Label for screen readers. */
  name: TextKey;
  /** Called on a press. If it returns a promise, further presses are ignored until the promise settles. */
  onPress: () => unknown;
};

/** Round button that submits a form. */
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
