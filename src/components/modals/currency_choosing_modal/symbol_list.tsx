/*
 * Shows the symbols as radio rows in a scrolling list of fixed height and confirms a symbol as
 * soon as it is tapped. It takes the same props as the wheel but uses neither `title` nor
 * `onTurn`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import { RadioPoint } from '@/components/list_items/base_row/radio_point';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { ChoiceProps } from './symbol_wheel';

/** A tap on a row chooses it. */
export function SymbolList({ symbols, defaultActive, confirm }: ChoiceProps) {
  // `defaultActive` counts only at the first render; a later change doesn't move the mark. If it
  // isn't among `symbols`, no row is marked.
  const [active, setActive] = useState(defaultActive);
  const choose = (symbol: string) => {
    setActive(symbol);
    confirm(symbol);
  };
  return (
    <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
      {symbols.map((symbol) => (
        <TouchableOpacity
          key={symbol}
          accessibilityLabel={symbol}
          accessibilityRole="radio"
          aria-checked={symbol === active}
          activeOpacity={0.7}
          onPress={() => choose(symbol)}
          style={styles.row}
        >
          <RadioPoint isOn={symbol === active} />
          <BaseText style={styles.symbol}>{symbol}</BaseText>
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

/**
 * Rows are at least 44 high, so they stay easy to tap: a scaled height of 40 becomes 44.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, height: scaleHeight(300) },
  rows: { paddingBottom: scaleHeight(30) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: Math.max(44, scaleHeight(48)),
    paddingHorizontal: scaleWidth(20),
  },
  symbol: TEXT.row,
});
