/*
 * Draws one chip for each entry of the shared condition list and reports the pressed one by its
 * enum value. The parent owns the choice. The row itself only remembers whether it has already
 * scrolled, which happens once, as soon as the layout of the chosen chip is known.
 */
import { useRef } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { PriceMovementConditionType } from '@/api/enums/price_alerts';
import { AlertConditionItem } from '@/components/list_items/alert_condition_item';
import { CONDITION_TYPES } from '@/components/list_items/alert_item/condition_types';
import { platformOS } from '@/platform/os';
import { scaleWidth } from '@/platform/scale';

type Props = { chosen: PriceMovementConditionType; onChoose: (type: PriceMovementConditionType) => void };

/** Scrollable row of conditions for a price alert. Initially scrolls to the chosen condition. */
export function ConditionRow({ chosen, onChoose }: Props) {
  const row = useRef<ScrollView>(null);
  // Choosing another chip attaches `onLayout` to that chip, which can report a layout again. This
  // flag keeps the row from jumping then. As a ref, it changes without another render.
  const isPlaced = useRef(false);
  const choose = (index: number) => {
    // The chip reports its index, not its type. An index outside the list finds nothing and is
    // ignored.
    const condition = CONDITION_TYPES[index];
    if (condition) onChoose(condition.enum);
  };
  // The position is measured within the scrolled content, including its left padding. With a
  // margin of 20, a chip at 320 scrolls the row to 300 and keeps a gap of 20 before it, while the
  // first chip at 20 gives 0.
  const placeAt = (x: number) => {
    if (!isPlaced.current) row.current?.scrollTo({ x: x - MARGIN, animated: false });
    isPlaced.current = true;
  };
  return (
    <ScrollView
      ref={row}
      horizontal
      accessibilityRole="radiogroup"
      keyboardShouldPersistTaps="handled"
      onTouchStart={platformOS.isAndroid ? Keyboard.dismiss : undefined}
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {CONDITION_TYPES.map(({ textKey, enum: type }, index) => (
        <View
          key={type}
          onLayout={type === chosen ? ({ nativeEvent }) => placeAt(nativeEvent.layout.x) : undefined}
        >
          <AlertConditionItem
            text={textKey}
            index={index}
            active={type === chosen}
            last={index === CONDITION_TYPES.length - 1}
            onPress={choose}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const MARGIN = scaleWidth(20);

/**
 * The negative margin lets the row extend over the page's side padding, and the equal left padding
 * moves the first chip back in line with the other content.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, marginHorizontal: -MARGIN },
  chips: { paddingLeft: MARGIN },
});
