/*
 * Turns the status of a recurring purchase into a translated label, with a coloured dot for the
 * statuses that have one. The status is looked up in a table, and the entry found is spread into
 * the label component, which can also be used alone with other texts.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { RecurringPurchaseTicketStatus as Status } from '@/api/enums/recurring_purchases';
import { COLORS, TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { AnyText, TextKey } from '@/translations';
import { BaseText } from '../../text/base_text';

/**
 * Record makes the compiler demand an entry for each member of the enum. Pending and processing
 * have no colour and so appear without a dot.
 */
const STATUSES: Record<Status, { text: TextKey; dot?: ColorValue }> = {
  [Status.Pending]: { text: 'recurring_history:pending' },
  [Status.Processing]: { text: 'recurring_history:processing' },
  [Status.Accepted]: { text: 'recurring_history:accepted', dot: COLORS.SHAMROCK },
  [Status.Canceled]: { text: 'recurring_history:canceled', dot: COLORS.FROLY },
  [Status.Rejected]: { text: 'recurring_history:rejected', dot: COLORS.FROLY },
};

/** Shows the status of a recurring purchase, or nothing if the app doesn't know the status. */
export const PurchaseStatus = ({ status }: { status: Status }) => {
  // The type promises an entry, but a value outside the enum can still occur at run time and gives
  // undefined here.
  const known = STATUSES[status];
  return known ? <StatusLabel {...known} /> : null;
};

export const StatusLabel = ({ text, dot }: { text: AnyText; dot?: ColorValue }) => (
  <View style={styles.status}>
    {dot ? <View style={[styles.dot, { backgroundColor: dot }]} /> : null}
    <BaseText textKey={text} style={TEXT.label} />
  </View>
);

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
