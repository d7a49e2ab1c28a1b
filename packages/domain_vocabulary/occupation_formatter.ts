import { UserJobTitleTranslator } from './job_translators';
import { SystemJobs, TypeOfBusiness } from './jobs';
import {
  UserEmploymentTypeTranslator,
  UserSourceOfIncomeTranslator,
  UserTypeOfBusinessTranslator,
} from './occupation_translators';
import { EmploymentType, SourceOfIncome } from './user';

/**
 * A user's occupation. The legacy fields contain the industry and job as plain text, for occupations that were recorded
 * without codes.
 */
export type UserOccupation = {
  employmentType?: string;
  typeOfBusiness?: string;
  legacyTypeOfBusiness?: string;
  jobTitle?: string;
  legacyJobTitle?: string;
  employerName?: string;
  sourceOfIncome?: string;
  otherSourceOfIncome?: string;
};

/** Formats an occupation as one line. Missing parts are left out. */
export class UserOccupationFormatter {
  employmentTypeTranslator = new UserEmploymentTypeTranslator();
  typeOfBusinessTranslator = new UserTypeOfBusinessTranslator();
  sourceOfIncomeTranslator = new UserSourceOfIncomeTranslator();
  jobTitleTranslator = new UserJobTitleTranslator();

  format(occupation?: UserOccupation) {
    switch (occupation?.employmentType) {
      case EmploymentType.Employed:
      case EmploymentType.SelfEmployed:
        return this.stringifyTypeAOccupation(occupation);
      case EmploymentType.Homemaker:
      case EmploymentType.Retired:
      case EmploymentType.Student:
      case EmploymentType.Unemployed:
        return this.stringifyTypeBOccupation(occupation);
      default:
        return occupation && '';
    }
  }

  /** Formats an occupation with an employer, for example "Self Employed, Accounting, Maple Books, Accountant". */
  stringifyTypeAOccupation(occupation: UserOccupation) {
    const { typeOfBusiness, jobTitle } = occupation;
    return [
      this.employmentTypeTranslator.translate(occupation.employmentType),
      this.typeOfBusinessTranslator.translate(
        typeOfBusiness === TypeOfBusiness.Unknown ? occupation.legacyTypeOfBusiness : typeOfBusiness,
      ),
      occupation.employerName,
      this.jobTitleTranslator.translate(
        typeOfBusiness,
        jobTitle === SystemJobs.Unknown ? occupation.legacyJobTitle : jobTitle,
      ),
    ]
      .filter(Boolean)
      .join(', ');
  }

  /** Formats an occupation without an employer, for example "Student, source of income: Scholarship". */
  stringifyTypeBOccupation(occupation: UserOccupation) {
    const income =
      occupation.sourceOfIncome === SourceOfIncome.Other
        ? occupation.otherSourceOfIncome
        : this.sourceOfIncomeTranslator.translate(occupation.sourceOfIncome);
    const employment = this.employmentTypeTranslator.translate(occupation.employmentType);
    return [employment, income && `source of income: ${income}`].filter(Boolean).join(', ');
  }
}
