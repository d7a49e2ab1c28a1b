/*
 * Draws one chip of a single-choice list. A press only reports the chip's index, and the parent
 * answers by passing a new `active`, since the chip keeps no state of its own.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseText } from '../text/base_text';

type Props = {
  text: AnyText;
  /** True for the selected condition. */
  active: boolean;
  /**
   * Handed back unchanged to `onPress`, so that one handler can serve several chips.
   */
  index: number;
  /**
   * Widens the right margin from 8 to 40, before scaling.
   */
  last?: boolean;
  onPress: (index: number) => void;
};

/** Condition that the user can select for a price alert. */
export const AlertConditionItem = ({ text, active, index, last, onPress }: Props) => (
  <TouchableOpacity
    accessibilityRole="radio"
    activeOpacity={1}
    aria-checked={active}
    onPress={() => onPress(index)}
    style={[styles.chip, active && styles.active, last && styles.last]}
  >
    <BaseText textKey={text} style={[styles.text, active && styles.activeText]} />
  </TouchableOpacity>
);

/**
 * An inactive chip already has a transparent border of the same width, so selecting it changes
 * only colours and doesn't shift its neighbours.
 */
const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    minHeight: scaleHeight(44),
    marginRight: scaleWidth(8),
    paddingHorizontal: scaleWidth(16),
    borderWidth: 1,
    borderColor: COLORS.TRANSPARENT,
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL_WHITE_LIGHT,
  },
  active: { borderColor: COLORS.PICTON_BLUE, backgroundColor: COLORS.BIG_STONE },
  last: { marginRight: scaleWidth(40) },
  text: { ...TEXT.label, fontFamily: FONTS.SEMI },
  activeText: { color: COLORS.WHITE },
});
