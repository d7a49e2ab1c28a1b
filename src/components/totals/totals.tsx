import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { type BigNumber, decimal } from '@/utils/decimal';
import { Gain } from './gain';

type Row = { label: TextKey; value?: BigNumber.Value; prefix?: string; suffix?: string };

type Props = {
  title: TextKey;
  /** In Canadian dollars. */
  total?: BigNumber.Value;
  /** What the total leaves out. */
  note?: string;
  gain?: ComponentProps<typeof Gain>;
  rows: readonly Row[];
};

/** What something is worth as a whole, and how it came to that. Nothing is rounded up; an empty value is not known. */
export function Totals({ title, total, note, gain, rows }: Props) {
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
        {gain ? <Gain {...gain} /> : null}
      </View>
      <View accessible style={styles.total}>
        <Figure value={total} prefix="$" style={TEXT.figure} />
        <BaseText textKey="currency:cad" style={styles.currency} />
      </View>
      {note ? <BaseText style={styles.note}>{note}</BaseText> : null}
      {rows.map(({ label, ...figure }) => (
        <View key={label} accessible style={styles.row}>
          <BaseText textKey={label} style={styles.label} />
          <Figure {...figure} style={styles.value} />
        </View>
      ))}
    </View>
  );
}

type FigureProps = Omit<Row, 'label'> & { style: object };

const Figure = ({ value, style, ...signs }: FigureProps) =>
  value === undefined || value === '' ? (
    <BaseText textKey="common:none" style={style} />
  ) : (
    <NumberText {...signs} style={style}>
      {decimal(value).dp(2)}
    </NumberText>
  );

const styles = StyleSheet.create({
  block: { paddingHorizontal: scaleWidth(20) },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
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
  value: TEXT.label,
});
