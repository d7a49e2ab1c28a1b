/*
 * Ties the confirm button and the part buttons to the same text and limits. Choosing a part only
 * replaces the text through `onChange`; `confirm` runs on a separate press. While the balance is
 * undefined, both are disabled, because `canConfirmAmount` then returns false.
 */
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { scaleHeight } from '@/platform/scale';
import { type AmountLimits, canConfirmAmount, getPartOfBalance } from './amount_rules';
import { PartButtons } from './part_buttons';

type Props = {
  amount: string;
  onChange: (amount: string) => void;
  limits: AmountLimits;
  confirm: () => unknown;
};

/** Button that confirms an amount, and buttons that fill in a part of the balance. */
export const AmountFooter = ({ amount, onChange, limits, confirm }: Props) => (
  <View style={styles.footer}>
    <BaseButton
      gradient
      disabled={!canConfirmAmount(amount, limits)}
      onPress={confirm}
      text="common:confirm"
    />
    <PartButtons
      choose={(part) => onChange(getPartOfBalance(part, limits))}
      disabled={limits.available === undefined}
    />
  </View>
);

const styles = StyleSheet.create({ footer: { gap: scaleHeight(12) } });
