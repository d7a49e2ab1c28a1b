import { COLORS } from '@/config/theme';
import { type AnyText, i18n } from '@/translations';
import { useTextSize } from '../text/text_size';
import { useFieldFocus } from './use_field_focus';

/** Returns whether a text field has focus, and the props that all text fields have in common. */
export function useField(placeholder: AnyText, onFocus?: () => void, onBlur?: () => void) {
  const text = i18n.t(placeholder);
  const [isFocused, setFocused] = useFieldFocus(text);
  const field = {
    ...useTextSize(),
    placeholder: text,
    placeholderTextColor: COLORS.CADET_BLUE,
    selectionColor: COLORS.PICTON_BLUE,
    underlineColorAndroid: 'transparent',
    onBlur() {
      setFocused(false);
      onBlur?.();
    },
    onFocus() {
      setFocused(true);
      onFocus?.();
    },
  };
  return [isFocused, field] as const;
}
