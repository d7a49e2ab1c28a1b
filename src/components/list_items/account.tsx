/*
 * Draws one row of a selection list, with a tick at its end while it is checked. `isChecked` is
 * passed on even when it is false, so `BaseRow` presents each row to screen readers as a radio
 * button. The row keeps no state, so the tick moves only when the parent passes new props.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { BaseRow } from './base_row/base_row';
import { TickBadge } from './base_row/tick_badge';

type Props = {
  title: string;
  /** True for the active account. */
  isChecked: boolean;
  disabled?: boolean;
  /**
   * Should keep its identity between renders, because `memo` compares props shallowly and a new
   * function re-renders the row.
   */
  onPress: () => void;
};

/** Row of a trading account in the list from which the user selects the active one. */
export const Account = memo(function Account({ title, isChecked, disabled, onPress }: Props) {
  return (
    <BaseRow disabled={disabled} isSelected={isChecked} onPress={onPress} title={title} style={styles.row}>
      {isChecked ? <TickBadge /> : null}
    </BaseRow>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: scaleHeight(50),
    marginVertical: scaleHeight(2),
    paddingHorizontal: scaleWidth(15),
    paddingVertical: scaleHeight(8),
    borderRadius: 10,
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.09,
    shadowRadius: 2.65,
    elevation: 2,
  },
});
