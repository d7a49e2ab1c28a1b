/*
 * Shows the occasions as radio rows in a scrolling box of fixed height and reports the index of
 * the pressed one.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { ActiveGiftEvent } from '@/api/records/transfers';
import { BaseRow } from '@/components/list_items/base_row/base_row';
import { RadioPoint } from '@/components/list_items/base_row/radio_point';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';
import { getGiftEventTexts } from './gift_event_texts';

/**
 * `chosen` and the reported index are positions in `occasions`, so the caller must look them up in
 * the same list. The event codes must differ, because they are the row keys.
 */
type Props = { occasions: readonly ActiveGiftEvent[]; chosen: number; onChoose: (index: number) => void };

export const OccasionList = ({ occasions, chosen, onChoose }: Props) => (
  <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
    {occasions.map(({ event }, index) => (
      <BaseRow
        key={event}
        icon={<RadioPoint isOn={index === chosen} />}
        title={i18n.t(getGiftEventTexts(event).textKey)}
        isSelected={index === chosen}
        onPress={() => onChoose(index)}
        style={styles.row}
      />
    ))}
  </ScrollView>
);

/**
 * A row stays at least 44 high even where scaling makes 48 smaller, so that it remains easy to
 * press.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, height: scaleHeight(300) },
  row: { minHeight: Math.max(44, scaleHeight(48)) },
});
