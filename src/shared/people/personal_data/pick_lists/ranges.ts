/*
 * Holds the choices for income, assets and the relationship to a trusted contact, and converts
 * stored codes back to their labels. Each converter passes its own list to `getLabel`, so the text
 * shown later is the text that the user chose.
 */
import { TrustedContactRelationship, UserNetAnnualIncomeValue, UserNetAssetsValue } from '@/api/enums/user';
import { getLabel } from './get_label';

/**
 * The labels are plain text and don't pass through translation. Changing one also changes how
 * answers that are already stored are displayed.
 */
export const annualIncomes = [
  { value: UserNetAnnualIncomeValue.LessThan30K, label: 'Less than $30,000' },
  { value: UserNetAnnualIncomeValue.Between30K75K, label: 'Between $30,000-$75,000' },
  { value: UserNetAnnualIncomeValue.Between75K200K, label: 'Between $75,000-$200,000' },
  { value: UserNetAnnualIncomeValue.MoreThan200k, label: 'Greater than $200,000' },
];

/** Ranges for both the user's total assets and their financial assets. */
export const assetRanges = [
  { value: UserNetAssetsValue.LessThan100K, label: 'Less than $100,000' },
  { value: UserNetAssetsValue.Between100K400K, label: 'Between $100,000-$400,000' },
  { value: UserNetAssetsValue.Between400K1M, label: 'Between $400,000-$1,000,000' },
  { value: UserNetAssetsValue.Between1M5M, label: 'Between $1,000,000-$5,000,000' },
  { value: UserNetAssetsValue.MoreThan5M, label: 'Greater than $5,000,000' },
];

export const relationships = [
  { value: TrustedContactRelationship.Spouse, label: 'Spouse' },
  { value: TrustedContactRelationship.Parent, label: 'Parent' },
  { value: TrustedContactRelationship.Sibling, label: 'Sibling' },
  { value: TrustedContactRelationship.Friend, label: 'Friend' },
  { value: TrustedContactRelationship.Relative, label: 'Relative' },
  { value: TrustedContactRelationship.BrokerOrFinancialAdvisor, label: 'Broker or financial advisor' },
  { value: TrustedContactRelationship.Other, label: 'Other' },
];

/**
 * Unlike the occupation labels, a code that isn't in the list doesn't become words here.
 * `getLabel` returns an empty string for it, as it does for a missing code.
 */
export const transformAnnual = (code?: string) => getLabel(annualIncomes, code);
export const transformNetAssetsValue = (code?: string) => getLabel(assetRanges, code);
/**
 * Both questions about assets offer `assetRanges`, so one converter serves both. If their ranges
 * ever differ, this alias must become a function with its own list.
 */
export const transformNetFinancialAssets = transformNetAssetsValue;
export const transformRelationship = (code?: string) => getLabel(relationships, code);
