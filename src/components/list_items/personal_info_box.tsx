/*
 * Shows a titled box of label and value rows, with an optional "required" badge and an optional
 * edit button in the header. The light flag picks one of two palettes, and the colours that differ
 * between them are applied inline over the shared styles. The box keeps no state: editing happens
 * wherever onPress leads.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n, phrase } from '@/translations';
import { IconButton } from '../buttons/icon_button';
import { BaseText } from '../text/base_text';

type Props = {
  label: AnyText;
  /** Labels and their values. Each label may occur only once. */
  rows: [label: AnyText, value: string][];
  /** Opens the page on which the user edits the values in `rows`. If missing, the box has no edit button. */
  onPress?: () => void;
  /** True if the page has a light background. */
  light?: boolean;
  /**
   * Adds the badge beside the title. It has no effect on the rows, so an empty value isn't checked
   * or marked.
   */
  isRequired?: boolean;
};

/**
 * Has the same keys as LIGHT, so the markup reads colors.title and the others without asking which
 * palette is in use. A key added to one palette has to be added to the other.
 */
const DARK = {
  title: COLORS.WHITE,
  ground: COLORS.PORT_GORE_LIGHT,
  label: INK_ON_DARK.quiet,
  text: COLORS.WHITE,
};
const LIGHT = {
  title: INK.quiet,
  ground: COLORS.LOGAN_01,
  label: INK.quiet,
  text: COLORS.BLACK,
};

/** Section of the user's personal information. */
export const PersonalInfoBox = memo(function PersonalInfoBox(props: Props) {
  const { label, rows, onPress, light, isRequired } = props;
  // Without the light flag, the box uses the dark palette.
  const colors = light ? LIGHT : DARK;
  // The button's spoken label joins the translated word for "edit" with the box's title, so that
  // several boxes on one page can be told apart by ear. The row labels serve as React keys, which
  // is why a repeated label would clash.
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <BaseText capitalize textKey={label} style={[styles.title, { color: colors.title }]} />
        {isRequired ? <BaseText textKey="common:required" style={styles.required} /> : null}
        {onPress ? (
          <IconButton
            label={phrase(`${i18n.t('common:edit')} ${i18n.t(label)}`)}
            type="material"
            name="edit"
            size={18}
            color={colors.title}
            onPress={onPress}
            style={styles.edit}
          />
        ) : null}
      </View>
      <View style={[styles.box, { backgroundColor: colors.ground }]}>
        {rows.map(([name, value]) => (
          <View key={name} style={styles.row}>
            <BaseText textKey={name} style={[styles.name, { color: colors.label }]} />
            <BaseText style={[styles.value, { color: colors.text }]}>{value}</BaseText>
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * Label and value take 45% and 55%, which fill the row exactly, so the label's right padding is
 * what separates them. In the header, the automatic left margin pushes the edit button to the far
 * edge. The badge needs overflow hidden because iOS doesn't otherwise clip a text's background to
 * its rounded corners.
 */
const styles = StyleSheet.create({
  section: { marginBottom: scaleHeight(20) },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: scaleHeight(8) },
  title: { ...TEXT.detail, fontFamily: FONTS.MEDIUM, flexShrink: 1 },
  required: {
    ...TEXT.caption,
    marginLeft: scaleWidth(8),
    paddingHorizontal: scaleWidth(6),
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    color: INK.fall,
    backgroundColor: COLORS.FROLY_01,
  },
  edit: { marginLeft: 'auto' },
  box: {
    padding: scaleHeight(16),
    gap: scaleHeight(12),
    borderRadius: scaleHeight(12),
  },
  row: { flexDirection: 'row' },
  name: { ...TEXT.detail, width: '45%', paddingRight: scaleWidth(8) },
  value: { ...TEXT.detail, fontFamily: FONTS.MEDIUM, width: '55%' },
});
