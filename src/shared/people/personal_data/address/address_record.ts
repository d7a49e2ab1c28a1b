import type { SentAddress, UserAddress } from '@/api/records/user';
import type { Place } from '@/platform/address_search';

/** An address while it is typed: any part may be missing. */
export type AddressDraft = Partial<UserAddress> & {
  /** The whole address of a place that was picked in the search; only that sets it. */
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

/** What a place tells of an address; the rest is empty, and the unit is for the person to give. */
export function addressOfPlace({ formatted_address: address, address_components = [] }: Place) {
  const record = {
    country: '',
    countryCode: 'CA',
    province: '',
    city: '',
    postalCode: '',
    street: '',
    building: '',
    unit: '',
    address,
  };
  for (const component of address_components) {
    for (const [type, part, name] of PARTS)
      if (component.types.includes(type)) record[part] = component[name];
    if (component.types.includes('country')) record.countryCode = component.short_name;
  }
  return record;
}

/** Only Canada can be typed; any other country has to come from the search. */
export const countryTyped = (country: string) => ({
  country,
  countryCode: country.toLowerCase() === 'canada' ? 'CA' : '',
});

/** On one line, from the smallest part to the largest. */
export function residentialAddressOf(draft: AddressDraft) {
  const { unit, building, street, city, province, postalCode, country } = draft;
  const parts = [building, street, city, province, postalCode, country].map((part) => part ?? '');
  return (unit ? [unit, ...parts] : parts).join(', ');
}

/** As the back end takes it, with the one-line form and without anything else that the draft holds. */
export function sentAddressOf(draft: AddressDraft): SentAddress {
  const { country, countryCode, province, city, postalCode, street, building, unit } = draft;
  return {
    residentialAddress: residentialAddressOf(draft),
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

/** The same for a stored address: fields of the back end that the app doesn't know go back with it. */
export const editedAddressOf = ({ unverified: _, address: __, ...draft }: AddressDraft): SentAddress => ({
  ...draft,
  ...sentAddressOf(draft),
});

/** A unit is not everywhere. */
export const isAddressComplete = (draft: AddressDraft) =>
  (['building', 'street', 'city', 'province', 'countryCode', 'country', 'postalCode'] as const).every(
    (part) => draft[part],
  );
