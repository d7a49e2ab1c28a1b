import type { ProfileRequest } from '@/actions/account/save_profile';
import { UserTypeOfBusiness } from '@/api/enums/occupations';
import { EmploymentType, SourceOfIncome } from '@/api/enums/user';
import type { UserFinances, UserProfile } from '@/api/records/user';
import { getPhoneValidationError } from '@/services/validators';
import {
  type AddressDraft,
  residentialAddressOf,
} from '@/shared/people/personal_data/address/address_record';
import type { OccupationDraft } from '@/shared/people/personal_data/occupation/occupation_record';
import type { AnyText } from '@/translations';
import { toPhoneNumber } from '@/utils/phone_number';

/** What is sent by itself, each with its own request. */
export type ProfilePart = 'phone' | 'address' | 'occupation';

/** A profile while it is edited. */
export type ProfileDraft = {
  phoneNumber: string;
  address: AddressDraft;
  occupation: OccupationDraft;
  finances: UserFinances;
  /** What has been edited and not been saved since; setting it back to what it was counts as well. */
  edited: readonly ProfilePart[];
};

export function draftOf(user: UserProfile): ProfileDraft {
  const { phoneNumber, address, occupation } = user;
  const { netAnnualIncomeValue, netAssetsValue, netFinancialAssetsValue } = user;
  return {
    phoneNumber: phoneNumber || '+1',
    address: address ?? {},
    occupation: {
      employmentType: occupation?.employmentType ?? EmploymentType.Employed,
      typeOfBusiness: occupation?.typeOfBusiness ?? UserTypeOfBusiness.Unknown,
      employerName: occupation?.employerName ?? ' ',
      jobTitle: occupation?.jobTitle ?? 'UNKNOWN',
      sourceOfIncome: occupation?.sourceOfIncome ?? SourceOfIncome.Other,
    },
    finances: { netAnnualIncomeValue, netAssetsValue, netFinancialAssetsValue },
    edited: [],
  };
}

export const edit = (
  draft: ProfileDraft,
  part: ProfilePart,
  values: Partial<ProfileDraft>,
): ProfileDraft => ({
  ...draft,
  ...values,
  edited: [...draft.edited, part],
});

export const saved = (draft: ProfileDraft, { part, body }: ProfileRequest): ProfileDraft => ({
  ...draft,
  phoneNumber: part === 'phone' ? body.phoneNumber : draft.phoneNumber,
  edited: draft.edited.filter((other) => other !== part),
});

/** The number starts with the code of a country outside North America. */
const isForeignPhone = (phoneNumber: string) => /^\+[2-9]/.test(phoneNumber);

/** Returns the number to send. A foreign number and one that wasn't edited stay as they are. */
export function sentPhoneOf({ phoneNumber, edited }: ProfileDraft) {
  const isKept = !edited.includes('phone') || isForeignPhone(phoneNumber);
  return isKept ? phoneNumber : toPhoneNumber(phoneNumber);
}

/** Spaces and signs between the digits are allowed. */
const FOREIGN_PHONE = /^\+(\d[\s().-]*){5,15}$/;

/** Returns the error of an edited number. A stored one isn't checked. */
export function phoneProblem({ phoneNumber, edited }: ProfileDraft): AnyText {
  if (!edited.includes('phone')) return '';
  if (!isForeignPhone(phoneNumber)) return getPhoneValidationError(phoneNumber);
  return FOREIGN_PHONE.test(phoneNumber) ? '' : 'default_errors:phone_is_not_correct';
}

const NO_ADDRESS = residentialAddressOf({});

/** An address that is stored in another form than the app writes is sent again, too. */
export function isChanged(part: ProfilePart, { address, edited }: ProfileDraft, user: UserProfile): boolean {
  if (edited.includes(part)) return true;
  const text = residentialAddressOf(address);
  return part === 'address' && text !== NO_ADDRESS && text !== user.address?.residentialAddress;
}
