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
  isAddressComplete,
  sentAddressOf,
} from '@/shared/people/personal_data/address/address_record';
import {
  isOccupationComplete,
  type OccupationDraft,
  occupationRecordOf,
} from '@/shared/people/personal_data/occupation/occupation_record';
import { toPhoneNumber } from '@/utils/phone_number';
import { VerifyStep } from './verify_step';

/** What the first six steps have collected. It is kept nowhere else, and gone when the wizard is left. */
export type Answers = OccupationDraft & {
  firstName: string;
  lastName: string;
  /** "YYYY-MM-DD"; empty until a date was picked. */
  dob: string;
  address: AddressDraft;
  areaCode: string;
  phoneDigits: string;
  accountType: AccountPurpose;
  annualIncome: UserNetAnnualIncomeValue | '';
  netAssets: UserNetAssetsValue | '';
  netFinancialAssets: UserNetFinancialAssetsValue | '';
};

export const firstAnswers = (user: UserProfile | null): Answers => ({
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

export const phoneNumberOf = ({ areaCode, phoneDigits }: Answers) => toPhoneNumber(areaCode + phoneDigits);

/** Whether the step's questions are answered, so that the button may be pressed. */
export function isStepComplete(step: VerifyStep, answers: Answers): boolean {
  switch (step) {
    case VerifyStep.Name:
      return answers.firstName.trim() !== '' && answers.lastName.trim() !== '';
    case VerifyStep.Date:
      return answers.dob !== '';
    case VerifyStep.UserAddress:
      // whoever types every part by hand still has to pick a place once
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

/** Everything in one request, proved by the code that was sent to the phone. */
export const verifyRequestOf = (answers: Answers, code = ''): UserVerifyRequest => ({
  accountType: answers.accountType,
  address: sentAddressOf(answers.address),
  code,
  dob: answers.dob,
  firstName: answers.firstName.trim(),
  lastName: answers.lastName.trim(),
  middleName: '',
  occupation: occupationRecordOf(answers),
  phoneNumber: phoneNumberOf(answers),
  platformReference: { platformReferenceType: PlatformReferenceType.Reddit },
  sin: '',
  // a range that was not chosen is left out
  netAnnualIncomeValue: answers.annualIncome || undefined,
  netAssetsValue: answers.netAssets || undefined,
  netFinancialAssetsValue: answers.netFinancialAssets || undefined,
});
