import { useState } from 'react';
import { SearchInput } from '@/components/inputs/search_input';
import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { Currency } from '@/components/list_items/currency';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';

const CURRENCIES = [
  ['CNY', 'Chinese renminbi'],
  ['USD', 'American dollar'],
  ['AUD', 'Australian dollar'],
  ['CAD', 'Canadian dollar'],
  ['EUR', 'Euro'],
  ['GBP', 'British pounds'],
] as const;

/**
 * Page for choosing the currency in which the app shows amounts. It offers only Canadian dollars. Not used by any
 * screen yet.
 */
export function DisplayCurrency() {
  const [searchQuery, setSearchQuery] = useState('');
  return (
    <BaseWrapper backButton title="currency:title">
      <SearchInput placeholder="currency:search_placeholder" query={searchQuery} setQuery={setSearchQuery} />
      {CURRENCIES.filter((texts) => matchesSearch(searchQuery, texts)).map(([code, title]) => (
        <Currency key={code} title={title} currency={code} isChecked={code === 'CAD'} />
      ))}
    </BaseWrapper>
  );
}
