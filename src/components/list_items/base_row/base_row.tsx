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
import { withOpener } from '../../buttons/opener';
import { BaseText } from '../../text/base_text';

export type RowAction = { label: TextKey; run: () => void };

type Props = {
  icon?: ReactNode;
  /**
   * A string is shown in the row's text style, and an element is rendered unchanged. The same applies to `subtitle`,
   * `value` and `note`.
   */
  title: ReactNode;
  subtitle?: ReactNode;
  /** Content at the right edge of the row, above `note`. */
  value?: ReactNode;
  note?: ReactNode;
  isDark?: boolean;
  /** Called when the user presses the row. If missing, the row's children can be pressed separately. */
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Whether the row is selected. Set this only in lists from which the user selects one row, because screen readers
   * then present the row as a radio button.
   */
  isSelected?: boolean;
  /** Actions that screen readers offer for the row. Other users reach them by swiping. */
  actions?: readonly RowAction[];
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  /** Style of the title and the value. */
  titleStyle?: StyleProp<TextStyle>;
  /** Style of the subtitle and the note. */
  noteStyle?: StyleProp<TextStyle>;
  /** Element at the end of the row, for example a switch, a tick or an arrow. */
  children?: ReactNode;
};

/** Common layout of all list rows. The component of each type of row only adds its own content. */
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
        {renderText(title, strong)}
        {renderText(subtitle, quiet)}
      </View>
      {value || note ? (
        <View style={styles.values}>
          {renderText(value, [strong, styles.right])}
          {renderText(note, [quiet, styles.right])}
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
      onPress={withOpener(onPress)}
      style={look}
    >
      {content}
    </TouchableOpacity>
  );
}

function renderText(content: ReactNode, style: StyleProp<TextStyle>) {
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
