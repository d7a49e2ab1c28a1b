/*
 * Shows its children until the user starts a search, then puts a text field in their place. The
 * parent owns the search text, while this component only keeps whether the field is open. The
 * close button, the keyboard's done key and the hiding of the keyboard all lead to `end`, which
 * closes the field and empties the text.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { IconButton } from '../buttons/icon_button';
import { BaseInput } from '../inputs/base_input';
import { Shield } from '../overlays/shield';

type Props = PropsWithChildren<{ search: string; setSearch: (search: string) => void }>;

/**
 * Heading with a search button, which replaces the heading with a search field. Closing the keyboard ends the search.
 */
export function SearchBar({ search, setSearch, children }: Props) {
  const [isSearching, setIsSearching] = useState(false);
  // One closing can run this more than once, for example through the button and then the keyboard
  // event, so it must stay harmless to repeat.
  const end = () => {
    setIsSearching(false);
    setSearch('');
  };
  // The effect below subscribes once, on mount, so its listener must not hold on to the
  // `setSearch` of the first render.
  const handleKeyboardHide = useLatest(end);
  useEffect(() => {
    // This event isn't tied to the field here: while the bar is mounted, a keyboard that closes
    // after typing elsewhere clears the search too.
    const subscription = Keyboard.addListener('keyboardDidHide', () => handleKeyboardHide());
    return () => subscription.remove();
  }, []);

  // The key of `Shield` changes with the mode, so React mounts a new one at each switch.
  return (
    <View style={styles.bar}>
      <View style={styles.content}>
        {isSearching ? (
          <BaseInput
            autoFocus
            accessibilityLabel={i18n.t('spoken:search')}
            autoComplete="off"
            autoCorrect={false}
            onChangeText={setSearch}
            onSubmitEditing={end}
            placeholder=""
            returnKeyType="done"
            value={search}
          />
        ) : (
          children
        )}
      </View>
      <IconButton
        label={isSearching ? 'common:close' : 'spoken:search'}
        type="feather"
        name={isSearching ? 'x' : 'search'}
        color={COLORS.WATERLOO}
        onPress={isSearching ? end : () => setIsSearching(true)}
      />
      <Shield key={String(isSearching)} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: scaleHeight(56),
    paddingHorizontal: scaleWidth(20),
  },
  content: { flex: 1 },
});
