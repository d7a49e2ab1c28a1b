/*
 * Draws the card of search results over the content below the search field. It keeps no state: the
 * two optional props decide whether it shows a retry row, nothing, a list of addresses or a
 * message that nothing was found.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AnnouncedText } from '@/components/text/announced_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import type { Suggestion } from '@/platform/address_search';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = {
  /** Suggested addresses. Undefined until the address search has returned a result. */
  suggestions?: Suggestion[];
  /** Repeats a search that has failed. Undefined if the latest search hasn't failed. */
  retry?: () => void;
  /**
   * The list stays visible while the details of a picked address load, so the user can pick
   * another one, which then replaces the first.
   */
  pick: (suggestion: Suggestion) => void;
};

export function Suggestions({ suggestions, retry, pick }: Props) {
  // This check must come first. After a failure `suggestions` is undefined, so the check below
  // would hide the retry row.
  if (retry) {
    return (
      <View style={styles.card}>
        <TouchableOpacity accessibilityRole="button" onPress={retry} style={styles.row}>
          <AnnouncedText textKey="personal_information:error" style={styles.text} />
          <BaseText textKey="common:try_again" style={styles.link} />
        </TouchableOpacity>
      </View>
    );
  }
  // Undefined and an empty list differ: undefined shows no card, while an empty list shows the
  // "nothing found" row.
  if (!suggestions) return null;
  return (
    <View style={styles.card}>
      {suggestions.map((suggestion) => (
        <TouchableOpacity
          key={suggestion.id}
          accessibilityRole="button"
          activeOpacity={1}
          onPress={() => pick(suggestion)}
          style={styles.row}
        >
          <BaseText style={styles.text}>{suggestion.text}</BaseText>
        </TouchableOpacity>
      ))}
      {suggestions.length ? null : (
        <View style={styles.row}>
          <AnnouncedText textKey="verify_identity:address_step.nothing_found" style={styles.text} />
        </View>
      )}
    </View>
  );
}

/**
 * The absolute position keeps the card out of the layout, so the fields beneath don't move when it
 * opens. A row is at least 44 high: if `scaleHeight(48)` gives 40, the row still gets 44.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: scaleHeight(4),
    left: 0,
    right: 0,
    overflow: 'hidden',
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.WHITE,
    shadowColor: COLORS.BLACK,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.25,
    shadowRadius: 10,
    elevation: 8,
  },
  row: {
    justifyContent: 'center',
    minHeight: Math.max(44, scaleHeight(48)),
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleHeight(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.MYSTIC,
  },
  text: TEXT.body,
  link: { ...TEXT.label, color: INK.link },
});
