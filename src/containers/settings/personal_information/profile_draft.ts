import type { ProfileRequest } from '@/actions/account/save_profile';
import { UserTypeOfBusiness } from '@/api/enums/occupations';
import { EmploymentType } from '@/api/enums/user';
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
      sourceOfIncome: occupation?.sourceOfIncome ?? '',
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

/** As it is sent, however it was typed; a stored number that nobody edits stays as it is, and isn't judged either. */
export const sentPhoneOf = ({ phoneNumber, edited }: ProfileDraft) =>
  edited.includes('phone') ? toPhoneNumber(phoneNumber) : phoneNumber;

export const phoneProblem = ({ phoneNumber, edited }: ProfileDraft): AnyText =>
  edited.includes('phone') ? getPhoneValidationError(phoneNumber) : '';

const NO_ADDRESS = residentialAddressOf({});

/** An address that is stored in another form than the app writes is sent again, too. */
export function isChanged(part: ProfilePart, { address, edited }: ProfileDraft, user: UserProfile): boolean {
  if (edited.includes(part)) return true;
  const text = residentialAddressOf(address);
  return part === 'address' && text !== NO_ADDRESS && text !== user.address?.residentialAddress;
}
