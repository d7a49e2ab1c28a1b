import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { CAD } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { Gain } from './gain';

/** Amount in Canadian dollars, or a percentage. */
type Row = { label: TextKey; value?: BigNumber.Value; isPercent?: boolean };

type Props = {
  title: TextKey;
  /** Total in Canadian dollars. */
  total?: BigNumber.Value;
  /** Note below the total, for example about what the total doesn't include. */
  note?: string;
  gain?: ComponentProps<typeof Gain>;
  rows: readonly Row[];
};

/** Total value with its breakdown. Undefined values are shown as dashes. */
export function Totals({ title, total, note, gain, rows }: Props) {
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
        {gain ? <Gain {...gain} /> : null}
      </View>
      <View accessible style={styles.total}>
        <AmountText isBare of={CAD} prefix="$" room={ROOM} style={TEXT.figure}>
          {total}
        </AmountText>
        <BaseText textKey="currency:cad" style={styles.currency} />
      </View>
      {note ? <BaseText style={styles.note}>{note}</BaseText> : null}
      {rows.map(({ label, value, isPercent }) => (
        <View key={label} accessible style={styles.row}>
          <BaseText textKey={label} style={styles.label} />
          {value && isPercent ? (
            <NumberText suffix="%" style={TEXT.label}>
              {value}
            </NumberText>
          ) : (
            <AmountText isBare of={CAD} prefix="$" style={TEXT.label}>
              {value}
            </AmountText>
          )}
        </View>
      ))}
    </View>
  );
}

/** Width available to the total, which shares its line with the currency. */
const ROOM = SIZES.WIDTH - scaleWidth(40 + 54);

const styles = StyleSheet.create({
  block: { paddingHorizontal: scaleWidth(20) },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: scaleWidth(8),
    minHeight: scaleHeight(44),
  },
  title: { ...TEXT.heading, fontFamily: FONTS.BOLD },
  total: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: scaleWidth(6),
    marginTop: scaleHeight(6),
    marginBottom: scaleHeight(12),
  },
  note: { ...TEXT.detail, marginBottom: scaleHeight(12), color: INK.quiet },
  currency: { ...TEXT.row, color: INK.quiet },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: scaleHeight(4) },
  label: { ...TEXT.label, color: INK.quiet },
});
