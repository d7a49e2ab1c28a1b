/*
 * Defines the province codes and builds from them the list with translated labels and minimum
 * ages. `ROWS` ties each code to its text key and age, and `provinceArray` keeps the order of
 * these rows. The labels are translated once, when the module loads.
 */
import { i18n, type TextKey } from '@/translations';

/** Codes of the provinces and territories, as used in addresses. */
export const Provinces = {
  Alberta: 'AB',
  BritishColumbia: 'BC',
  Manitoba: 'MB',
  NewBrunskwick: 'NB',
  NewfoundlandAndLabrador: 'NL',
  NorthwestTerritories: 'NT',
  NovaScotia: 'NS',
  Nunavut: 'NU',
  Ontario: 'ON',
  PrinceEdwardIsland: 'PE',
  Quebec: 'QC',
  Saskatchewan: 'SK',
  Yukon: 'YT',
} as const;
/**
 * Union of the codes, "AB" to "YT", not of the key names. It shares its name with the object, so
 * one import serves as both value and type.
 */
export type Provinces = (typeof Provinces)[keyof typeof Provinces];

/**
 * The tuple type checks codes and text keys, but not completeness: a province added to `Provinces`
 * is missing from `provinceArray` until it gets a row here.
 */
const ROWS: [value: Provinces, label: TextKey, minAge: number][] = [
  [Provinces.Alberta, 'provinces:alberta', 18],
  [Provinces.BritishColumbia, 'provinces:british_columbia', 19],
  [Provinces.Manitoba, 'provinces:manitoba', 18],
  [Provinces.NewBrunskwick, 'provinces:new_brunskwick', 19],
  [Provinces.NewfoundlandAndLabrador, 'provinces:newfoundland_and_labrador', 19],
  [Provinces.NorthwestTerritories, 'provinces:northwest_territories', 19],
  [Provinces.NovaScotia, 'provinces:nova_scotia', 19],
  [Provinces.Nunavut, 'provinces:nunavut', 19],
  [Provinces.Ontario, 'provinces:ontario', 18],
  [Provinces.PrinceEdwardIsland, 'provinces:prince_edward_island', 18],
  [Provinces.Quebec, 'provinces:quebec', 18],
  [Provinces.Saskatchewan, 'provinces:saskatchewan', 18],
  [Provinces.Yukon, 'provinces:yukon', 19],
];

/** Provinces with their labels and the minimum age for an account. */
export const provinceArray = ROWS.map(([value, label, minAge]) => ({ value, label: i18n.t(label), minAge }));
