/*
 * Renders a BaseInput with a search icon on the left and, on request, a clear button on the right.
 * The caller owns the text: typing and clearing both go through setQuery, and the new query comes
 * back as a prop. The caller's style comes after the computed padding and can override it, whereas
 * wrapperStyle replaces the default margins entirely.
 */
import type { ComponentProps } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { IconButton } from '../buttons/icon_button';
import { Icons } from '../icons/icons';
import { BaseInput } from './base_input';

type Props = Pick<
  ComponentProps<typeof BaseInput>,
  'placeholder' | 'style' | 'placeholderStyle' | 'wrapperStyle'
> & {
  query: string;
  setQuery: (query: string) => void;
  /** True to show a button that clears the field. */
  hasClear?: boolean;
  /** Colour of the search icon and the clear button. */
  color?: string;
  /** Distance of the search icon and the clear button from the field's edges. */
  inset?: number;
};

/** Search field above a list. */
export function SearchInput({
  query,
  setQuery,
  hasClear,
  color = COLORS.CADET_BLUE,
  inset = scaleWidth(12),
  style,
  placeholderStyle,
  wrapperStyle = styles.search,
  ...rest
}: Props) {
  // Clearing also closes the keyboard, so the user has to tap the field again to type a new query.
  const clear = () => {
    setQuery('');
    Keyboard.dismiss();
  };
  // Keeps the text clear of the absolutely positioned icons: 12 + 32 = 44 before scaling by
  // default. The right padding depends on hasClear alone, so the text area keeps its width when
  // the button appears.
  const besideIcon = inset + scaleWidth(32);
  return (
    <BaseInput
      value={query}
      onChangeText={setQuery}
      returnKeyType="done"
      autoComplete="off"
      autoCorrect={false}
      style={[{ paddingLeft: besideIcon, paddingRight: hasClear ? besideIcon : 0 }, style]}
      placeholderStyle={[styles.text, placeholderStyle]}
      wrapperStyle={wrapperStyle}
      {...rest}
    >
      <Icons type="feather" name="search" size={20} color={color} style={[styles.icon, { left: inset }]} />
      {hasClear && query ? (
        <IconButton
          label="spoken:clear"
          type="feather"
          name="x"
          color={color}
          onPress={clear}
          style={[styles.icon, { right: inset }]}
        />
      ) : null}
    </BaseInput>
  );
}

const styles = StyleSheet.create({
  search: { width: 'auto', marginHorizontal: scaleWidth(16), marginVertical: scaleHeight(12) },
  text: { fontSize: scaleFont(16) },
  icon: { position: 'absolute' },
});
