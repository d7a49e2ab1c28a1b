/*
 * Lists currencies below a search field. Typing updates the query, and each render filters the
 * fixed list by it. The rows get no press handler, so the query is the only state that the user
 * can change here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icons } from '@/components/icons/icons';
import { BaseInput } from '@/components/inputs/base_input';
import { searchMatch } from '@/components/list_items/base_row/search_match';
import { Currency } from '@/components/list_items/currency/currency';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

/**
 * Each entry is a code and a name. The whole pair is given to the search, and the code also serves
 * as the row's key, so it must be unique.
 */
const CURRENCIES = [
  ['CNY', 'Chinese renminbi'],
  ['USD', 'American dollar'],
  ['AUD', 'Australian dollar'],
  ['CAD', 'Canadian dollar'],
  ['EUR', 'Euro'],
  ['GBP', 'British pounds'],
] as const;

/** The currencies that amounts could be shown in. There is no choice yet: it is the Canadian dollar. */
export function DisplayCurrency() {
  // Starts empty and lasts only as long as the page is mounted.
  const [searchQuery, setSearchQuery] = useState('');
  return (
    <BaseWrapper backButton title="currency:title" keyboardShouldPersistTaps="handled">
      <View style={styles.search}>
        <BaseInput
          autoComplete="off"
          autoCorrect={false}
          onChangeText={setSearchQuery}
          placeholder="currency:search_placeholder"
          returnKeyType="done"
          value={searchQuery}
          style={styles.field}
        />
        <Icons type="feather" name="search" size={20} color={COLORS.CADET_BLUE} style={styles.glass} />
      </View>
      {CURRENCIES.filter((texts) => searchMatch(searchQuery, texts)).map(([code, title]) => (
        <Currency key={code} title={title} currency={code} isChecked={code === 'CAD'} />
      ))}
    </BaseWrapper>
  );
}

/**
 * The icon is positioned absolutely, so it takes no space of its own. The field's left padding
 * keeps the text clear of it, and has to grow if the icon does.
 */
const styles = StyleSheet.create({
  search: { justifyContent: 'center', marginVertical: scaleHeight(12) },
  field: { paddingLeft: scaleHeight(32) },
  glass: { position: 'absolute' },
});
