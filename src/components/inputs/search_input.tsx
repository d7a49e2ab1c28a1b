import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { Icons } from '../icons/icons';
import { BaseInput } from './base_input';

type Props = { placeholder: AnyText; query: string; setQuery: (query: string) => void };

/** What the list below it is searched for. */
export const SearchInput = ({ placeholder, query, setQuery }: Props) => (
  <View style={styles.search}>
    <BaseInput
      value={query}
      onChangeText={setQuery}
      placeholder={placeholder}
      returnKeyType="done"
      autoComplete="off"
      autoCorrect={false}
      style={styles.field}
      placeholderStyle={styles.text}
    />
    <Icons type="feather" name="search" size={20} color={COLORS.CADET_BLUE} style={styles.glass} />
  </View>
);

const styles = StyleSheet.create({
  search: { justifyContent: 'center', marginHorizontal: scaleWidth(16), marginVertical: scaleHeight(12) },
  field: { paddingLeft: scaleWidth(44) },
  text: { fontSize: scaleFont(16) },
  glass: { position: 'absolute', left: scaleWidth(12) },
});
