/*
 * Draws a currency with its title, its code as the subtitle and a tick if it is the chosen one.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { BaseRow } from './base_row/base_row';
import { TickBadge } from './base_row/tick_badge';

type Props = {
  title: string;
  /** Currency code, such as "CAD". */
  currency: string;
  isChecked: boolean;
};

/** Row of a currency in which amounts can be displayed. */
export const Currency = memo(function Currency({ title, currency, isChecked }: Props) {
  // The row gets no press handler and keeps no state, so the tick follows `isChecked` alone and
  // the choice has to be changed by whoever passes it.
  return (
    <BaseRow title={title} subtitle={currency} noteStyle={styles.code} style={styles.row}>
      {isChecked ? <TickBadge /> : null}
    </BaseRow>
  );
});

const styles = StyleSheet.create({
  row: {
    marginVertical: scaleHeight(2),
    paddingHorizontal: scaleWidth(15),
    paddingVertical: scaleHeight(10),
    borderRadius: 10,
    backgroundColor: COLORS.WHITE,
  },
  code: TEXT.body,
});
