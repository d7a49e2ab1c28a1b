import { searchMatch } from '@/components/list_items/base_row/search_match';
import { CANADA_FINANCIAL_INSTITUTIONS } from './financial_institutions';

/** By any part of the name or of the number, in the table's order. */
export const searchInstitutions = (text: string) =>
  CANADA_FINANCIAL_INSTITUTIONS.filter(({ institutionName, institutionNumber }) =>
    searchMatch(text, [institutionName, institutionNumber]),
  );
