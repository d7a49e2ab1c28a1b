/*
 * Renders the items as radio rows in a list of fixed height and reports a choice as soon as a row
 * is pressed. The row of the initial choice scrolls itself into view once its layout is known.
 */
import { useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, TouchableOpacity } from 'react-native';
import { RadioPoint } from '@/components/list_items/base_row/radio_point';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { PickerProps } from './picker_items';

/** Shows the items as rows. The user presses a row to choose it. Initially, the current choice is visible. */
export function PickerList({ items, chosen, confirm }: PickerProps) {
  const list = useRef<ScrollView>(null);
  // Takes `chosen` only on the first render; from then on, presses move the mark.
  const [active, setActive] = useState(chosen);
  // Marks the row before reporting it, so the press shows even if the caller keeps the list open.
  const choose = (value: typeof chosen) => {
    setActive(value);
    confirm(value);
  };
  // Centres the row in the list. With a height of 300, a row of 48 at y = 480 gives 480 - 126 =
  // 354. A row near the top, say at y = 48, would give -78, which is raised to 0.
  const scrollIntoView = ({ y, height }: LayoutRectangle) =>
    list.current?.scrollTo({ y: Math.max(0, y - (HEIGHT - height) / 2), animated: false });
  return (
    <ScrollView
      ref={list}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={styles.rows}
    >
      {items.map(({ label, value }) => (
        <TouchableOpacity
          key={value}
          accessibilityLabel={label}
          accessibilityRole="radio"
          aria-checked={value === active}
          activeOpacity={0.7}
          onLayout={value === chosen ? ({ nativeEvent }) => scrollIntoView(nativeEvent.layout) : undefined}
          onPress={() => choose(value)}
          style={styles.row}
        >
          <RadioPoint isOn={value === active} />
          <BaseText style={styles.label}>{label}</BaseText>
        </TouchableOpacity>
      ))}
    </ScrollView>
  );
}

/**
 * Used for both the style and the centring, which would be off if the two differed.
 */
const HEIGHT = scaleHeight(300);

const styles = StyleSheet.create({
  list: { flexGrow: 0, height: HEIGHT },
  rows: { paddingBottom: scaleHeight(30) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: Math.max(44, scaleHeight(48)),
    paddingHorizontal: scaleWidth(20),
  },
  label: { ...TEXT.row, flex: 1 },
});
