import { matchesSearch } from '@/components/list_items/base_row/search_match';
import { CANADA_FINANCIAL_INSTITUTIONS } from './financial_institutions';

/** Finds financial institutions by any part of their name or number. */
export const searchInstitutions = (text: string) =>
  CANADA_FINANCIAL_INSTITUTIONS.filter(({ institutionName, institutionNumber }) =>
    matchesSearch(text, [institutionName, institutionNumber]),
  );
