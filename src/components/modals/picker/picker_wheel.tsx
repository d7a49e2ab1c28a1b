import { Picker as Wheel } from '@react-native-picker/picker';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import type { PickerProps } from './picker_items';

/** Shows the items on a wheel. The choice takes effect when the user confirms it. */
export function PickerWheel({ name, items, chosen, onTurn, confirm }: PickerProps) {
  const [wheelValue, setWheelValue] = useState(chosen);
  // The first item is selected if the current choice isn't in the list.
  const active = (items.find(({ value }) => value === wheelValue) ?? items[0])?.value;
  const turn = (picked: typeof chosen) => {
    // Values are compared as strings, because a wheel in a browser returns numbers as strings.
    const item = items.find(({ value }) => String(value) === String(picked));
    if (!item) return;
    setWheelValue(item.value);
    onTurn?.(item.value);
  };
  return (
    <View style={styles.content}>
      <Wheel
        accessibilityLabel={i18n.t(name)}
        selectedValue={active}
        onValueChange={turn}
        style={styles.wheel}
      >
        {items.map(({ label, value }) => (
          <Wheel.Item key={value} label={label} value={value} />
        ))}
      </Wheel>
      <BaseButton gradient text="advanced_trading:confirm" onPress={() => confirm(active)} />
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
