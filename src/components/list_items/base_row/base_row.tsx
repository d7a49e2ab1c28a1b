import type { ReactNode } from 'react';
import {
  type AccessibilityProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS, INK, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';
import { opening } from '../../buttons/opener';
import { BaseText } from '../../text/base_text';

export type RowAction = { label: TextKey; run: () => void };

type Props = {
  icon?: ReactNode;
  /** A text takes the row's look, anything else is drawn as it is; the same holds for the other three. */
  title: ReactNode;
  subtitle?: ReactNode;
  /** At the right edge, with its note below it. */
  value?: ReactNode;
  note?: ReactNode;
  /** For rows on a dark ground. */
  isDark?: boolean;
  /** Without it the row is no button, and its children can be pressed by themselves. */
  onPress?: () => void;
  disabled?: boolean;
  /** For rows of which one is chosen. */
  isSelected?: boolean;
  /** For screen readers: what others do by swiping. */
  actions?: readonly RowAction[];
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  /** For the title and the value. */
  titleStyle?: StyleProp<TextStyle>;
  /** For the subtitle and the note. */
  noteStyle?: StyleProp<TextStyle>;
  /** Stands last: a switch, a tick, an arrow. */
  children?: ReactNode;
};

/** What all rows of the app's lists have in common; each passes only what it does otherwise. */
export function BaseRow({
  icon,
  title,
  subtitle,
  value,
  note,
  isDark,
  onPress,
  disabled,
  isSelected,
  actions,
  activeOpacity = 0.7,
  style,
  titleStyle,
  noteStyle,
  children,
}: Props) {
  const strong = [styles.title, isDark && styles.darkTitle, titleStyle];
  const quiet = [styles.note, isDark && styles.darkNote, noteStyle];
  const content = (
    <>
      {icon}
      <View style={styles.texts}>
        {line(title, strong)}
        {line(subtitle, quiet)}
      </View>
      {value || note ? (
        <View style={styles.values}>
          {line(value, [strong, styles.right])}
          {line(note, [quiet, styles.right])}
        </View>
      ) : null}
      {children}
    </>
  );
  const look = [styles.row, isDark && styles.dark, style];
  const spokenActions: AccessibilityProps = {
    accessibilityActions: actions?.map(({ label }) => ({ name: label, label: i18n.t(label) })),
    onAccessibilityAction: ({ nativeEvent }) =>
      actions?.find(({ label }) => label === nativeEvent.actionName)?.run(),
  };
  if (!onPress)
    return (
      <View accessible={!children || !!actions} {...(actions && spokenActions)} style={look}>
        {content}
      </View>
    );
  return (
    <TouchableOpacity
      {...spokenActions}
      accessibilityRole={isSelected === undefined ? 'button' : 'radio'}
      activeOpacity={activeOpacity}
      aria-checked={isSelected}
      disabled={disabled}
      onPress={opening(onPress)}
      style={look}
    >
      {content}
    </TouchableOpacity>
  );
}

function line(content: ReactNode, style: StyleProp<TextStyle>) {
  if (typeof content !== 'string') return content;
  return content ? <BaseText style={style}>{content}</BaseText> : null;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(10),
    borderRadius: scaleHeight(12),
  },
  dark: {
    minHeight: scaleHeight(60),
    marginBottom: scaleHeight(4),
    marginHorizontal: scaleWidth(8),
    paddingHorizontal: scaleWidth(12),
    paddingVertical: scaleHeight(8),
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  texts: { flexGrow: 1, flexShrink: 1, gap: scaleHeight(4) },
  values: { maxWidth: '60%', alignItems: 'flex-end', gap: scaleHeight(4) },
  title: TEXT.row,
  darkTitle: { color: COLORS.WHITE },
  note: { color: INK.quiet },
  darkNote: { color: INK_ON_DARK.quiet },
  right: { textAlign: 'right' },
});
