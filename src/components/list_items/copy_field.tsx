/*
 * Shows a text in a box with a button that copies it, and confirms a successful copy for a moment.
 * A press calls the caller's `onPress` and writes to the clipboard; when the write succeeds,
 * `isActive` turns on and the confirmation replaces the button. An effect watches that state and
 * turns it off again after `COPIED_MS`. The shown text may be a short form, but the whole value is
 * copied.
 */
import { memo, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { writeClipboard } from '@/platform/clipboard';
import { tapLightly } from '@/platform/haptics';
import { animateLayout } from '@/platform/layout_animation';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { IconButton } from '../buttons/icon_button';
import { inputStyles } from '../inputs/input_styles';
import { AnnouncedText } from '../text/announced_text';
import { BaseText } from '../text/base_text';

type Props = {
  /** Text to copy. It is also shown, unless there is a placeholder. */
  value?: string;
  /** Short form of the value, which is shown instead of the whole value. */
  placeholder?: string;
  label?: AnyText;
  /**
   * Removes the button altogether instead of greying it out.
   */
  copyDisabled?: boolean;
  /**
   * Also gives the label the style of an error.
   */
  errorMessage?: AnyText;
  /** Called each time the user copies the value. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  styleCopyButton?: StyleProp<ViewStyle>;
};

/**
 * Time in milliseconds for which the confirmation stays before the button returns.
 */
const COPIED_MS = 1000;

/** Looks like a form field, but its text can only be read and copied. */
export const CopyField = memo(function CopyField(props: Props) {
  // The default lets `copy` and the text below work with a string even if the caller passes no
  // value.
  const { value = '', placeholder, label, copyDisabled, errorMessage, onPress } = props;
  const [isActive, setIsActive] = useState(false);

  // Starts the timer when the confirmation appears. The cleanup stops it if the field unmounts
  // first, so no layout animation is started for a field that is gone.
  useEffect(() => {
    if (!isActive) return;
    const timer = setTimeout(() => {
      animateLayout();
      setIsActive(false);
    }, COPIED_MS);
    return () => clearTimeout(timer);
  }, [isActive]);

  // Runs only after the clipboard accepted the text. The layout animation has to be requested
  // before the state changes, because it applies to the next layout.
  const confirm = () => {
    animateLayout();
    void tapLightly();
    setIsActive(true);
  };
  // Calls `onPress` before the write and doesn't wait for its result, so the caller hears of the
  // press even if the copy fails.
  const copy = () => {
    onPress?.();
    // Ignores a failed copy, because browsers may refuse access to the clipboard.
    writeClipboard(value).then(confirm, () => undefined);
  };

  return (
    <View style={[styles.box, props.style]}>
      <BaseText
        capitalize
        textKey={label}
        style={[inputStyles.small, styles.label, errorMessage && inputStyles.wrong]}
      />
      <View style={styles.row}>
        <BaseText style={[styles.text, props.inputStyle]}>{placeholder || value}</BaseText>
        {copyDisabled ? null : (
          <View style={[styles.control, props.styleCopyButton]}>
            {isActive ? (
              <AnnouncedText textKey="deposit:copied" style={styles.copied} />
            ) : (
              <IconButton
                label="spoken:copy"
                type="feather"
                name="copy"
                color={COLORS.PICTON_BLUE}
                onPress={copy}
              />
            )}
          </View>
        )}
      </View>
      {errorMessage ? (
        <AnnouncedText
          textKey={errorMessage}
          style={[inputStyles.small, inputStyles.below, inputStyles.wrong]}
        />
      ) : null}
    </View>
  );
});

/**
 * `minWidth: 0` together with `flex: 1` lets a long text shrink to the space beside the button
 * instead of pushing the button out of the row.
 */
const styles = StyleSheet.create({
  box: {
    width: SIZES.WIDTH - scaleWidth(40),
    marginTop: scaleHeight(15),
    marginBottom: scaleHeight(5),
  },
  label: { fontSize: scaleFont(11) },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: scaleHeight(28) },
  text: { flex: 1, minWidth: 0, fontFamily: FONTS.SEMI, fontSize: scaleFont(16), lineHeight: scaleFont(24) },
  control: { justifyContent: 'center', marginHorizontal: scaleWidth(4) },
  copied: {
    ...TEXT.label,
    color: INK.link,
  },
});
