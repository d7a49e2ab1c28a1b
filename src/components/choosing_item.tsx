/*
 * Renders one choice as a pressable row with an optional icon, a title, a check mark when active
 * and an arrow. The selection belongs to the caller: `active` drives the border, the check mark
 * and the accessibility role. Leaving `active` undefined makes the row a plain button, while
 * `false` makes it an unselected radio button. In the row's style list, later entries win, so a
 * given `backgroundColor` replaces the dark background too.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { ChooserItem } from '@/stores/chooser_data';
import { withOpener } from './buttons/opener';
import { useOnePress } from './buttons/use_one_press';
import type { IconName, IconSet } from './icons/icon_sets';
import { Icons } from './icons/icons';
import { BaseText } from './text/base_text';

type Props = ChooserItem & { isDark?: boolean };

/** Row in a list of choices. */
export function ChoosingItem({
  title,
  onPress,
  active,
  disabled,
  iconName,
  iconType,
  iconSize,
  color = COLORS.PICTON_BLUE,
  titleColor,
  backgroundColor,
  withoutArrow,
  isDark,
}: Props) {
  // The handler goes through `useOnePress` first and `withOpener` second, so the row never calls
  // `onPress` directly.
  const press = useOnePress(onPress);
  // On a dark row this replaces `color` for the icon, so a caller's `color` has no effect there.
  const darkColor = active ? COLORS.PICTON_BLUE : COLORS.MANATEE;
  return (
    <TouchableOpacity
      accessibilityRole={active === undefined ? 'button' : 'radio'}
      activeOpacity={0.7}
      aria-checked={active}
      disabled={disabled}
      onPress={withOpener(press)}
      style={[
        styles.row,
        disabled && styles.disabled,
        isDark && styles.dark,
        active && styles.active,
        backgroundColor ? { backgroundColor } : null,
      ]}
    >
      {iconName ? (
        <Icons
          type={(iconType || undefined) as IconSet | undefined}
          name={iconName as IconName}
          style={[
            styles.icon,
            { color: isDark ? darkColor : color },
            iconSize ? { fontSize: iconSize } : null,
          ]}
        />
      ) : null}
      <BaseText
        textKey={title}
        style={[styles.title, isDark && styles.darkTitle, titleColor ? { color: titleColor } : null]}
      />
      {active ? (
        <View style={styles.check}>
          <Icons type="feather" name="check" size={17} color={COLORS.PICTON_BLUE} />
        </View>
      ) : null}
      {iconName && !withoutArrow ? (
        <Icons name="arrow_back" size={14} style={[styles.arrow, isDark && styles.darkTitle]} />
      ) : null}
    </TouchableOpacity>
  );
}

/**
 * The transparent border reserves its width, so activating a row changes only the colour and moves
 * nothing. The icon's fixed width keeps titles aligned whatever the glyph, even when `iconSize`
 * changes the font size. The arrow is a back arrow turned by 180 degrees to point forward.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleHeight(64),
    marginBottom: scaleHeight(8),
    paddingLeft: scaleWidth(15),
    paddingRight: scaleWidth(17),
    borderWidth: scaleHeight(1.5),
    borderRadius: scaleHeight(10),
    borderColor: COLORS.TRANSPARENT,
    backgroundColor: COLORS.CATSKILL,
  },
  disabled: { opacity: 0.55 },
  dark: { backgroundColor: COLORS.PICKLED_BLUEWOOD_05 },
  active: { borderColor: COLORS.PICTON_BLUE },
  icon: { width: scaleFont(26), marginRight: scaleWidth(10), fontSize: scaleFont(22), textAlign: 'center' },
  title: { ...TEXT.row, fontFamily: FONTS.SEMI, color: COLORS.HAITI },
  darkTitle: { color: COLORS.WHITE },
  check: {
    position: 'absolute',
    right: scaleWidth(14),
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderRadius: scaleHeight(6),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.PICTON_BLUE_TRANSPARENT,
  },
  arrow: {
    position: 'absolute',
    right: scaleWidth(20),
    color: COLORS.HAITI,
    transform: [{ rotate: '180deg' }],
  },
});
