import {
  EmploymentType,
  PlatformReferenceType,
  type UserNetAnnualIncomeValue,
  type UserNetAssetsValue,
  type UserNetFinancialAssetsValue,
} from '@/api/enums/user';
import type { AccountPurpose, UserProfile, UserVerifyRequest } from '@/api/records/user';
import {
  type AddressDraft,
  createSentAddress,
  isAddressComplete,
} from '@/shared/people/personal_data/address/address_record';
import {
  createOccupationRecord,
  isOccupationComplete,
  type OccupationDraft,
} from '@/shared/people/personal_data/occupation/occupation_record';
import { toPhoneNumber } from '@/utils/phone_number';
import { VerifyStep } from './verify_step';

/**
 * Answers of the first six verification steps. They exist only in memory and are lost when the user closes the page.
 */
export type Answers = OccupationDraft & {
  firstName: string;
  lastName: string;
  /** Date of birth as "YYYY-MM-DD", or an empty string. */
  dob: string;
  address: AddressDraft;
  areaCode: string;
  phoneDigits: string;
  accountType: AccountPurpose;
  annualIncome: UserNetAnnualIncomeValue | '';
  netAssets: UserNetAssetsValue | '';
  netFinancialAssets: UserNetFinancialAssetsValue | '';
};

export const createAnswers = (user: UserProfile | null): Answers => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  dob: '',
  address: {},
  areaCode: '+1',
  phoneDigits: '',
  accountType: 'INVESTING_IN_DIGITAL_CURRENCY',
  employmentType: EmploymentType.Employed,
  employerName: '',
  typeOfBusiness: '',
  jobTitle: '',
  sourceOfIncome: '',
  annualIncome: '',
  netAssets: '',
  netFinancialAssets: '',
});

export const getPhoneNumber = ({ areaCode, phoneDigits }: Answers) => toPhoneNumber(areaCode + phoneDigits);

/**
 * Returns true if the user has answered all questions of a verification step. The step's button is disabled until then.
 */
export function isStepComplete(step: VerifyStep, answers: Answers): boolean {
  switch (step) {
    case VerifyStep.Name:
      return answers.firstName.trim() !== '' && answers.lastName.trim() !== '';
    case VerifyStep.Date:
      return answers.dob !== '';
    case VerifyStep.UserAddress:
      // The user must choose an address from the search results, even after filling in all other fields by hand. Only
      // this choice sets the field `address`.
      return isAddressComplete(answers.address) && Boolean(answers.address.address);
    case VerifyStep.Phone:
      return answers.phoneDigits.trim() !== '';
    case VerifyStep.AdditionalInformation:
      return isOccupationComplete(answers);
    case VerifyStep.FinancialInformation:
      return Boolean(answers.annualIncome && answers.netAssets && answers.netFinancialAssets);
    default:
      return true;
  }
}

/**
 * Creates the request with the answers of all verification steps. `code` is the verification code that was sent to the
 * user's phone.
 */
export const createVerifyRequest = (answers: Answers, code = ''): UserVerifyRequest => ({
  accountType: answers.accountType,
  address: createSentAddress(answers.address),
  code,
  dob: answers.dob,
  firstName: answers.firstName.trim(),
  lastName: answers.lastName.trim(),
  middleName: '',
  occupation: createOccupationRecord(answers),
  phoneNumber: getPhoneNumber(answers),
  platformReference: { platformReferenceType: PlatformReferenceType.Reddit },
  sin: '',
  // Omit income and asset ranges that the user hasn't chosen.
  netAnnualIncomeValue: answers.annualIncome || undefined,
  netAssetsValue: answers.netAssets || undefined,
  netFinancialAssetsValue: answers.netFinancialAssets || undefined,
});
