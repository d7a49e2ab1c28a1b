/*
 * Builds the picture tiles for choosing the purpose of an account and the type of employment.
 * `tile` combines a code, a translated label and two images, one of them for the selected state.
 * The resulting arrays also serve as lists of labels, because `getOccupationLabels` looks up
 * stored codes in them.
 */
import { AccountType, EmploymentType } from 'domain_vocabulary/user';
import type { ImageSourcePropType } from 'react-native';
import { type ImageKey, images } from '@/assets/images';
import { i18n, type TextKey } from '@/translations';

export type Tile<Value extends string> = {
  value: Value;
  /**
   * May contain line breaks. `getOccupationLabels` replaces them with spaces for the purpose of
   * the account.
   */
  label: string;
  image: ImageSourcePropType;
  /** Image of the tile while it is selected. */
  activeImage: ImageSourcePropType;
};

/**
 * Keeps only the image keys that also exist with the suffix "Active". For example, "retired" is
 * accepted only if "retiredActive" is a key too; otherwise it maps to `never` and drops out of the
 * union. A tile without its selected image therefore fails to compile.
 */
type Picture = { [Key in ImageKey]: `${Key}Active` extends ImageKey ? Key : never }[ImageKey];

const tile = <Value extends string>(value: Value, label: TextKey, picture: Picture): Tile<Value> => ({
  value,
  label: i18n.t(label),
  image: images[picture],
  activeImage: images[`${picture}Active`],
});

/** Purposes for which users open an account. */
export const accountType = [
  tile(AccountType.InvestingInDigitalCurrency, 'verify_identity:investing', 'investing'),
  tile(AccountType.LiquidatingExistingInvestment, 'verify_identity:existing_investments', 'existing'),
  tile(AccountType.SupportingAnExchangeService, 'verify_identity:supporting', 'exchange'),
  tile(AccountType.LiquidatingMiningProceeds, 'verify_identity:mining_proceed', 'mining'),
  tile(AccountType.LiquidatingICOProceeds, 'verify_identity:ico_proceed', 'ico'),
];

/**
 * `getSourcesOfIncome` has no list for the first two types, so those users enter employer details
 * instead.
 */
export const employmentType = [
  tile(EmploymentType.Employed, 'verify_identity:employed', 'employed'),
  tile(EmploymentType.SelfEmployed, 'verify_identity:self_employed', 'selfEmployed'),
  tile(EmploymentType.Retired, 'verify_identity:retired', 'retired'),
  tile(EmploymentType.Homemaker, 'verify_identity:homemaker', 'homemaker'),
  tile(EmploymentType.Unemployed, 'verify_identity:unemployed', 'unemployed'),
  tile(EmploymentType.Student, 'verify_identity:student', 'student'),
];
