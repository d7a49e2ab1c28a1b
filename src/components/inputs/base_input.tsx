import { memo, type PropsWithChildren, type ReactNode, type Ref, useState } from 'react';
import {
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS, HIT_SLOP } from '@/config/theme';
import { type AnyText, i18n } from '@/translations';
import { IconButton } from '../buttons/icon_button';
import { Icons } from '../icons/icons';
import { AnnouncedText } from '../text/announced_text';
import { BaseText } from '../text/base_text';
import { AmountInput } from './amount_input';
import { darkInputStyles, inputStyles as styles } from './input_styles';
import { useField } from './use_field';

type Props = PropsWithChildren<
  Omit<TextInputProps, 'placeholder' | 'onFocus' | 'onBlur' | 'children'> & {
    placeholder: AnyText;
    label?: AnyText;
    /** Style of the label, the error and the hint. */
    labelStyle?: StyleProp<TextStyle>;
    /** Element beside the label. */
    sublabel?: ReactNode;
    /** Called when the user presses the label. If given, the label is a button with an info icon. */
    onPressHeader?: () => void;
    errorMessage?: AnyText;
    errorMessageStyle?: StyleProp<TextStyle>;
    /** True to draw a border around the whole field. */
    hasError?: boolean;
    hintMessage?: AnyText;
    /** True to show the hint only while the field has focus. */
    isHintHidden?: boolean;
    descriptionMessage?: AnyText;
    descriptionMessageStyle?: StyleProp<TextStyle>;
    /** True to show commas between thousands. `value` and `onChangeText` use the text without commas. */
    addCommasToValue?: boolean;
    /** Maximum number of decimals. If given, the field accepts only amounts and cuts off further decimals. */
    decimals?: number;
    disabled?: boolean;
    isOnDark?: boolean;
    refProp?: Ref<TextInput>;
    placeholderStyle?: StyleProp<TextStyle>;
    /** Style of the row that contains the field, the eye button and the children. */
    inputWrapper?: StyleProp<ViewStyle>;
    wrapperStyle?: StyleProp<ViewStyle>;
    onFocus?: () => void;
    onBlur?: () => void;
  }
>;

/** Text field with a label, for all forms. */
export const BaseInput = memo(function BaseInput({
  value,
  onChangeText,
  placeholder,
  label,
  labelStyle,
  sublabel,
  onPressHeader,
  errorMessage,
  errorMessageStyle,
  hasError,
  hintMessage,
  isHintHidden,
  descriptionMessage,
  descriptionMessageStyle,
  secureTextEntry = false,
  addCommasToValue,
  decimals,
  maxLength,
  disabled,
  isOnDark,
  refProp,
  style,
  placeholderStyle,
  inputWrapper,
  wrapperStyle,
  onFocus,
  onBlur,
  children,
  ...rest
}: Props) {
  const [isFocused, common] = useField(placeholder, onFocus, onBlur);
  const [isSecure, setIsSecure] = useState(secureTextEntry);
  const name = rest.accessibilityLabel ?? i18n.t(label || placeholder);
  const borderColor = isFocused ? COLORS.PICTON_BLUE : COLORS.CADET_BLUE_03;
  const dark = isOnDark ? darkInputStyles : null;
  const isHintShown = Boolean(hintMessage) && !errorMessage && (!isHintHidden || isFocused);

  const field: TextInputProps = {
    ...common,
    accessibilityLabel: name,
    editable: !disabled,
    ...rest,
    onChangeText,
    style: [
      styles.field,
      dark?.field,
      rest.multiline && styles.multiline,
      style,
      hasError && styles.frame,
      { borderColor: errorMessage ? COLORS.RED : borderColor },
      !value && placeholder ? styles.placeholder : null,
      placeholderStyle,
    ],
    value,
  };

  return (
    <View style={[styles.container, wrapperStyle]}>
      <View style={styles.labelRow}>
        {label ? (
          <TouchableOpacity
            // Hides the label from screen readers, because they already read it as the name of the field. A label that
            // is a button must remain accessible.
            aria-hidden={!onPressHeader}
            accessible={Boolean(onPressHeader)}
            accessibilityRole={onPressHeader && 'button'}
            activeOpacity={0.7}
            disabled={!onPressHeader}
            hitSlop={HIT_SLOP.MEDIUM}
            onPress={onPressHeader}
            style={styles.label}
          >
            <BaseText
              capitalize
              textKey={label}
              style={[styles.small, dark?.small, labelStyle, errorMessage && (dark ?? styles).wrong]}
            />
            {onPressHeader ? (
              <Icons type="entypo" name="info-with-circle" size={13} style={styles.info} />
            ) : null}
          </TouchableOpacity>
        ) : null}
        {sublabel}
        <View />
      </View>

      <View style={[styles.row, disabled && styles.untouchable, inputWrapper]}>
        {addCommasToValue || decimals !== undefined ? (
          <AmountInput
            {...field}
            ref={refProp}
            decimals={decimals}
            isGrouped={addCommasToValue}
            maxLength={maxLength}
          />
        ) : (
          <TextInput {...field} ref={refProp} maxLength={maxLength} secureTextEntry={isSecure} />
        )}
        {secureTextEntry ? (
          <IconButton
            label={isSecure ? 'spoken:show_typed' : 'spoken:hide_typed'}
            name="eye"
            size={12}
            color={COLORS.CADET_BLUE}
            disabled={!value}
            onPress={() => setIsSecure(!isSecure)}
            style={styles.eye}
          />
        ) : null}
        {children}
      </View>

      {errorMessage ? (
        <AnnouncedText
          subject={name}
          textKey={errorMessage}
          style={[styles.small, styles.below, labelStyle, (dark ?? styles).wrong, errorMessageStyle]}
        />
      ) : null}
      {isHintShown ? (
        <BaseText
          textKey={hintMessage}
          style={[styles.small, styles.below, dark?.small, labelStyle, isHintHidden && styles.focusHint]}
        />
      ) : null}
      {descriptionMessage ? (
        <BaseText textKey={descriptionMessage} style={[descriptionMessageStyle, styles.description]} />
      ) : null}
    </View>
  );
});
