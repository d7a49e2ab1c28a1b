/*
 * Shows one payment detail as text that can be selected or copied with a button. The copying state
 * comes from the parent and is shared by all fields on the page, so each field compares its own
 * label with the copied one to decide what to show. The memo of a wire transfer gets a coloured
 * box with a tappable explanation, and other details get an underlined row with an optional badge
 * and reason.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { Icons } from '@/components/icons/icons';
import { AnnouncedText } from '@/components/text/announced_text';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { alert } from '@/platform/alert';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase } from '@/translations';
import type { Detail } from './details';
import type { useCopy } from './use_copy';

/**
 * The type follows the result of `useCopy`, so the parent can spread that result into each field.
 */
type Props = ReturnType<typeof useCopy> & { detail: Detail };

/**
 * True if a payment's memo is shown in a coloured box. False on Android 11 (API level 30), where the memo looks like
 * the other details.
 */
const hasMemoBox = !(platformOS.isAndroid && platformOS.version === 30);

/** A payment detail with a button that copies it. */
export function DetailField({ detail, copied, copy }: Props) {
  // The label does double duty: it is the translated title and the identity by which `copied`
  // refers to a field. Labels must therefore be unique within a payment method.
  const { label, value, isHalf, importance, isMemo } = detail;
  // While this field's label is the copied one, a text replaces the button. The buttons of the
  // other fields are disabled during that time, so a second copy can't start until `useCopy`
  // clears the label after 1500 ms.
  const control =
    copied === label ? (
      <AnnouncedText textKey="deposit:copied" style={styles.copied} />
    ) : (
      <IconButton
        label={phrase(`${i18n.t('spoken:copy')} ${i18n.t(label)}`)}
        type="feather"
        name="copy"
        size={18}
        color={COLORS.PICTON_BLUE}
        disabled={!!copied}
        onPress={() => void copy(detail)}
      />
    );

  // This branch ignores `isHalf` and `importance`, so a memo that sets them would show neither.
  // Where the box is turned off, the memo falls through to the ordinary row and has no button for
  // the explanation.
  if (isMemo && hasMemoBox)
    return (
      <View style={styles.memo}>
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.7}
          onPress={() => alert(' ', i18n.t('deposit:memo_description'))}
          style={styles.memoTitle}
        >
          <BaseText capitalize textKey={label} style={styles.label} />
          <Icons type="entypo" name="info-with-circle" size={14} color={INK.quiet} />
        </TouchableOpacity>
        <BaseText selectable textKey={phrase(value)} style={styles.code} />
        {control}
      </View>
    );

  return (
    <View style={[styles.field, isHalf && styles.half]}>
      <View style={styles.labels}>
        <BaseText capitalize textKey={label} style={styles.label} />
        {importance ? <BaseText capitalize textKey="deposit:important" style={styles.badge} /> : null}
      </View>
      <View style={styles.row}>
        <BaseText selectable textKey={phrase(value)} style={styles.value} />
        {control}
      </View>
      {importance ? <BaseText textKey={importance} style={styles.importance} /> : null}
    </View>
  );
}

/**
 * Half fields start at 40% of the width and grow, so two share a line, while a third would need
 * 120% and wraps. `Math.max` keeps the row at least 44 high when scaling would make it smaller.
 * The badge needs `overflow: 'hidden'` because iOS otherwise doesn't clip a text's background to
 * its rounded corners.
 */
const styles = StyleSheet.create({
  field: { width: '100%', marginBottom: scaleHeight(14) },
  half: { width: 'auto', flexGrow: 1, flexBasis: '40%' },
  labels: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  badge: {
    ...TEXT.caption,
    fontFamily: FONTS.SEMI,
    paddingHorizontal: scaleWidth(6),
    paddingVertical: scaleHeight(2),
    borderRadius: scaleHeight(4),
    overflow: 'hidden',
    color: COLORS.WHITE,
    backgroundColor: INK.fall,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(8),
    minHeight: Math.max(44, scaleHeight(44)),
    paddingVertical: scaleHeight(6),
    borderBottomWidth: 1,
    borderColor: COLORS.CADET_BLUE_03,
  },
  value: { ...TEXT.row, flex: 1 },
  copied: { ...TEXT.label, color: INK.link },
  importance: { ...TEXT.detail, marginTop: scaleHeight(6), color: INK.quiet },
  memo: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    width: '100%',
    minHeight: scaleHeight(58),
    marginBottom: scaleHeight(14),
    paddingHorizontal: scaleWidth(14),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  memoTitle: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(6),
    minHeight: 44,
  },
  code: { ...TEXT.row, flex: 1, textAlign: 'right' },
});
