/*
 * Shows a wheel with a confirm button below it. Turning the wheel stores the symbol and reports it
 * through `onTurn`, while `confirm` is called only from the button. The selected symbol is worked
 * out from the stored one and the current list at each render, so a changed list needs no reset of
 * the state.
 */
import { Picker } from '@react-native-picker/picker';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

export type ChoiceProps = {
  title: AnyText;
  /**
   * Symbols must be unique, as they are the keys of the items. With an empty list nothing is
   * selected and the button is disabled.
   */
  symbols: readonly string[];
  defaultActive: string;
  /** Gets what a wheel stands on, which nobody has confirmed yet. */
  onTurn?: (symbol: string) => void;
  confirm: (symbol: string) => void;
};

/** The choice counts once it is confirmed. */
export function SymbolWheel({ title, symbols, defaultActive, onTurn, confirm }: ChoiceProps) {
  // May hold a symbol that isn't in the list. With 'ETH' stored and only 'BTC' and 'SOL' on offer,
  // 'BTC' is selected and would be confirmed.
  const [turned, setTurned] = useState(defaultActive);
  // a wheel that is given a stranger shows its first item
  const active = symbols.includes(turned) ? turned : symbols[0];
  const turn = (symbol: string) => {
    setTurned(symbol);
    onTurn?.(symbol);
  };
  return (
    <View style={styles.content}>
      <Picker
        accessibilityLabel={i18n.t(title)}
        selectedValue={active}
        onValueChange={turn}
        style={styles.wheel}
      >
        {symbols.map((symbol) => (
          <Picker.Item key={symbol} label={symbol} value={symbol} />
        ))}
      </Picker>
      <BaseButton
        gradient
        text="advanced_trading:confirm"
        disabled={!active}
        onPress={() => active && confirm(active)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: {
    gap: scaleHeight(20),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.SHEET_FOOT,
  },
  wheel: {
    ...TEXT.row,
    backgroundColor: COLORS.WHITE,
    minHeight: 44,
    paddingHorizontal: scaleWidth(12),
    borderColor: COLORS.MYSTIC,
    borderRadius: scaleHeight(12),
    color: COLORS.HAITI,
  },
});
