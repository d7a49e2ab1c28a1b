/*
 * Shows a titled box of label and value rows whose header has an edit button, plus a "required"
 * badge when asked for. The light flag selects one of two palettes, which is laid over the shared
 * styles as the box is drawn. The box holds no state and changes no values itself: a press on the
 * button is passed straight to onPress.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, FONTS, HIT_SLOP } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';
import { Icons } from '../../icons/icons';
import { BaseText } from '../../text/base_text';

type Props = {
  /**
   * Used twice: as the visible title and, translated, as part of the edit button's spoken label.
   */
  label: AnyText;
  /** Each a label, which stands only once in a box, and its value. */
  rows: [label: AnyText, value: string][];
  /** Leads to where the rows are changed. */
  onPress: () => void;
  /** For a light ground. */
  light?: boolean;
  /**
   * Affects the badge in the header and nothing else. The values in the rows aren't checked.
   */
  isRequired?: boolean;
};

/**
 * Must keep the same keys as LIGHT, since the markup reads whichever palette was picked through
 * the same names.
 */
const DARK = {
  title: COLORS.WHITE,
  ground: COLORS.PORT_GORE_LIGHT,
  label: COLORS.CADET_BLUE,
  text: COLORS.WHITE,
};
const LIGHT = {
  title: COLORS.CADET_BLUE,
  ground: COLORS.LOGAN_01,
  label: COLORS.WATERLOO,
  text: COLORS.BLACK,
};

/** A part of what a person has told about themselves. */
export const PersonalInfoBox = memo(function PersonalInfoBox(props: Props) {
  const { label, rows, onPress, light, isRequired } = props;
  // A missing light flag counts as false and gives the dark palette.
  const colors = light ? LIGHT : DARK;
  // The pencil icon has no text of its own, so the touchable around it carries the spoken label
  // and the button role. The label combines "edit" with the title, which tells the buttons of
  // several boxes apart. The rows are keyed by their labels, so two equal labels in one box would
  // give React duplicate keys.
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <BaseText capitalize textKey={label} style={[styles.title, { color: colors.title }]} />
        {isRequired ? <BaseText textKey="common:required" style={styles.required} /> : null}
        <TouchableOpacity
          accessibilityLabel={`${i18n.t('common:edit')} ${i18n.t(label)}`}
          accessibilityRole="button"
          activeOpacity={0.7}
          hitSlop={HIT_SLOP.REGULAR}
          onPress={onPress}
          style={styles.edit}
        >
          <Icons type="material" name="edit" size={18} color={colors.title} />
        </TouchableOpacity>
      </View>
      <View style={[styles.box, { backgroundColor: colors.ground }]}>
        {rows.map(([name, value]) => (
          <View key={name} style={styles.row}>
            <BaseText textKey={name} style={[styles.name, { color: colors.label }]} />
            <BaseText style={[styles.told, { color: colors.text }]}>{value}</BaseText>
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * The two columns add up to 100% of the row, 45% and 55%, so the gap between them has to come from
 * the label's padding. The edit button measures 18 + 3 + 3 = 24 points before its hit slop, so a
 * change to the icon size, the padding or the slop changes the touch area. On iOS, the badge shows
 * rounded corners because overflow is hidden.
 */
const styles = StyleSheet.create({
  section: { marginBottom: scaleHeight(20) },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: scaleHeight(8) },
  title: { flexShrink: 1, fontFamily: FONTS.MEDIUM, fontSize: scaleFont(13), lineHeight: scaleFont(17) },
  required: {
    marginLeft: scaleWidth(8),
    paddingHorizontal: scaleWidth(6),
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    color: COLORS.FROLY,
    backgroundColor: COLORS.FROLY_01,
    fontSize: scaleFont(11),
  },
  // with the touch area around it, 44 points each way
  edit: { marginLeft: 'auto', padding: 3 },
  box: {
    padding: scaleHeight(16),
    gap: scaleHeight(12),
    borderRadius: scaleHeight(12),
  },
  row: { flexDirection: 'row' },
  name: { width: '45%', paddingRight: scaleWidth(8), fontSize: scaleFont(13), lineHeight: scaleFont(17) },
  told: { width: '55%', fontFamily: FONTS.MEDIUM, fontSize: scaleFont(13), lineHeight: scaleFont(17) },
});
