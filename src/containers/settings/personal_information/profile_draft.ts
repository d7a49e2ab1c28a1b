import type { ProfileRequest } from '@/actions/account/save_profile';
import { UserTypeOfBusiness } from '@/api/enums/occupations';
import { EmploymentType, SourceOfIncome } from '@/api/enums/user';
import type { UserFinances, UserProfile } from '@/api/records/user';
import { getPhoneValidationError } from '@/services/validators';
import { type AddressDraft, formatAddress } from '@/shared/people/personal_data/address/address_record';
import type { OccupationDraft } from '@/shared/people/personal_data/occupation/occupation_record';
import type { AnyText } from '@/translations';
import { toPhoneNumber } from '@/utils/phone_number';

/** Parts of the profile that are saved separately. */
export type ProfilePart = 'phone' | 'address' | 'occupation';

/** Values of the profile while the user edits them. */
export type ProfileDraft = {
  phoneNumber: string;
  address: AddressDraft;
  occupation: OccupationDraft;
  finances: UserFinances;
  /**
   * Parts that the user has edited since they were last saved. A part stays in this list even if the user restores its
   * original value.
   */
  edited: readonly ProfilePart[];
};

export function createProfileDraft(user: UserProfile): ProfileDraft {
  const { phoneNumber, address, occupation } = user;
  const { netAnnualIncomeValue, netAssetsValue, netFinancialAssetsValue } = user;
  return {
    phoneNumber: phoneNumber || '+1',
    address: address ?? {},
    occupation: {
      employmentType: occupation?.employmentType || EmploymentType.Employed,
      typeOfBusiness: occupation?.typeOfBusiness || UserTypeOfBusiness.Unknown,
      employerName: occupation?.employerName || ' ',
      jobTitle: occupation?.jobTitle || 'UNKNOWN',
      sourceOfIncome: occupation?.sourceOfIncome || SourceOfIncome.Other,
    },
    finances: { netAnnualIncomeValue, netAssetsValue, netFinancialAssetsValue },
    edited: [],
  };
}

export const editDraft = (
  draft: ProfileDraft,
  part: ProfilePart,
  values: Partial<ProfileDraft>,
): ProfileDraft => ({
  ...draft,
  ...values,
  edited: [...draft.edited, part],
});

export const markSaved = (draft: ProfileDraft, { part, body }: ProfileRequest): ProfileDraft => ({
  ...draft,
  phoneNumber: part === 'phone' ? body.phoneNumber : draft.phoneNumber,
  edited: draft.edited.filter((other) => other !== part),
});

/** Returns true if the phone number has a country code from outside North America. */
const isForeignPhone = (phoneNumber: string) => /^\+[2-9]/.test(phoneNumber);

/** Returns the phone number to send. Formats it only if the user has edited it and it is from North America. */
export function getPhoneToSend({ phoneNumber, edited }: ProfileDraft) {
  const isKept = !edited.includes('phone') || isForeignPhone(phoneNumber);
  return isKept ? phoneNumber : toPhoneNumber(phoneNumber);
}

/**
 * Matches a phone number from outside North America. Allows spaces, dots, hyphens and parentheses between the digits.
 */
const FOREIGN_PHONE = /^\+(\d[\s().-]*){5,15}$/;

/**
 * Returns the error text for the phone number, or an empty string. Checks the number only if the user has edited it.
 */
export function getPhoneError({ phoneNumber, edited }: ProfileDraft): AnyText {
  if (!edited.includes('phone')) return '';
  if (!isForeignPhone(phoneNumber)) return getPhoneValidationError(phoneNumber);
  return FOREIGN_PHONE.test(phoneNumber) ? '' : 'default_errors:phone_is_not_correct';
}

const NO_ADDRESS = formatAddress({});

/**
 * Returns true if a part of the profile must be saved. This is also the case for an unedited address that is stored in
 * an outdated format.
 */
export function isChanged(part: ProfilePart, { address, edited }: ProfileDraft, user: UserProfile): boolean {
  if (edited.includes(part)) return true;
  const text = formatAddress(address);
  return part === 'address' && text !== NO_ADDRESS && text !== user.address?.residentialAddress;
}
