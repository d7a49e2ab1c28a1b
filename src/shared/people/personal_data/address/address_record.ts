import type { SentAddress, UserAddress } from '@/api/records/user';
import type { Place } from '@/platform/address_search';

/** Address that the user is editing. Any part can be missing. */
export type AddressDraft = Partial<UserAddress> & {
  /** Complete address in one line, from the address search. Undefined if the user has typed the address. */
  address?: string;
};

type Part = 'country' | 'province' | 'city' | 'postalCode' | 'street' | 'building';

const PARTS: [type: string, part: Part, name: 'long_name' | 'short_name'][] = [
  ['country', 'country', 'long_name'],
  ['postal_code', 'postalCode', 'long_name'],
  ['street_number', 'building', 'long_name'],
  ['locality', 'city', 'long_name'],
  ['administrative_area_level_1', 'province', 'short_name'],
  ['route', 'street', 'long_name'],
];

/**
 * Converts a result of the address search to an address record. The result never contains a unit number, so this number
 * must come from the user.
 */
export function parsePlace({ formatted_address: address, address_components = [] }: Place, unit = '') {
  const record = {
    country: '',
    countryCode: 'CA',
    province: '',
    city: '',
    postalCode: '',
    street: '',
    building: '',
    unit,
    address,
  };
  for (const component of address_components) {
    for (const [type, part, name] of PARTS)
      if (component.types.includes(type)) record[part] = component[name];
    if (component.types.includes('country')) record.countryCode = component.short_name;
  }
  return record;
}

/**
 * Returns the address fields for a country name that the user has typed. The app knows only the code of Canada. For
 * other countries, the code stays empty until the user chooses an address from the search.
 */
export const parseTypedCountry = (country: string) => ({
  country,
  countryCode: country.toLowerCase() === 'canada' ? 'CA' : '',
});

/** Returns the address in one line, from the unit to the country. */
export function formatAddress(draft: AddressDraft) {
  const { unit, building, street, city, province, postalCode, country } = draft;
  const parts = [building, street, city, province, postalCode, country].map((part) => part ?? '');
  return (unit ? [unit, ...parts] : parts).join(', ');
}

/** Creates the address record that the back end expects. */
export function createSentAddress(draft: AddressDraft): SentAddress {
  const { country, countryCode, province, city, postalCode, street, building, unit } = draft;
  return {
    residentialAddress: formatAddress(draft),
    country: country ?? '',
    countryCode: countryCode ?? '',
    province: province ?? '',
    city: city ?? '',
    postalCode: postalCode ?? '',
    street: street ?? '',
    building: building ?? '',
    unit: unit ?? '',
  };
}

/** Like `createSentAddress`, but also keeps all fields of the stored address that are unknown to the app. */
export const createEditedAddress = ({ unverified: _, address: __, ...draft }: AddressDraft): SentAddress => ({
  ...draft,
  ...createSentAddress(draft),
});

/**
 * Returns true if all required parts of the address are filled in. Only the unit (the apartment number) can be empty.
 */
export const isAddressComplete = (draft: AddressDraft) =>
  (['building', 'street', 'city', 'province', 'countryCode', 'country', 'postalCode'] as const).every(
    (part) => draft[part],
  );
