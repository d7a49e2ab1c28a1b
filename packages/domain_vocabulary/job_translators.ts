import type { ReceivedCode } from './enumeration';
import { INDUSTRIES, type Industry, type IndustryCode, SHARED_TITLES } from './industries';
import { titleOfCode, titleOfMember } from './titles';

type JobTranslator = {
  /** The English title of one of the industry's jobs; anything else comes back as it is. */
  translate<T extends ReceivedCode>(code: T): T | string;
};

const translators = new Map<ReceivedCode, JobTranslator>();

function jobTranslator(industry: IndustryCode, titleOf: (code: string, member: string) => string) {
  const { jobs, titles }: Industry = INDUSTRIES[industry];
  const translator: JobTranslator = {
    translate(code) {
      const member = Object.keys(jobs).find((name) => jobs[name] === code);
      if (!code || !member) return code;
      return titles?.[code] ?? SHARED_TITLES[code] ?? titleOf(code, member);
    },
  };
  translators.set(industry, translator);
  return translator;
}

// Some industries' titles follow from the codes, the others' from the members' names.
const fromCodes = (industry: IndustryCode) => jobTranslator(industry, titleOfCode);
const fromNames = (industry: IndustryCode) => jobTranslator(industry, (_, member) => titleOfMember(member));

export const AccountingJobTranslator = fromCodes('ACCOUNTING');
export const AdministrativeJobTranslator = fromCodes('ADMINISTRATIVE');
export const AgricultureAndFarmingJobTranslator = fromCodes('AGRICULTURE_AND_FARMING');
export const BankingAndMortgageJobTranslator = fromCodes('BANKING_AND_MORTGAGE_PROFESSIONALS');
export const BuildingConstructionJobTranslator = fromCodes('BUILDING_CONSTRUCTION');
export const BusinessManagementJobTranslator = fromCodes('BUSINESS_MANAGEMENT');
export const ClientSupportJobTranslator = fromCodes('CLIENT_SUPPORT');
export const DesignAndCreativityJobTranslator = fromCodes('DESIGN_AND_CREATIVITY');
export const EducationAndTrainingJobTranslator = fromCodes('EDUCATION_AND_TRAINING');
export const EngineeringAndArchitectJobTranslator = fromCodes('ENGINEERING_AND_ARCHITECT');
export const FinanceAndFinTechJobTranslator = fromCodes('FINANCE_AND_FINTECH');
export const FoodServicesJobTranslator = fromCodes('FOOD_SERVICES_AND_HOSPITALITY');
export const GovernmentAndDiplomaticJobTranslator = fromCodes('GOVERNMENT_AND_DIPLOMATIC');
export const HumanResourcesJobTranslator = fromCodes('HUMAN_RESOURCES');
export const InsuranceJobTranslator = fromCodes('INSURANCE');
export const LegalJobTranslator = fromCodes('LEGAL');
export const ManufacturingAndOperationsJobTranslator = fromCodes('MANUFACTURING_AND_OPERATIONS');
export const MarketingJobTranslator = fromCodes('MARKETING');

export const MedicalAndHealthJobTranslator = fromNames('MEDICAL_AND_HEALTH');
export const ResourceIndustryJobTranslator = fromNames('RESOURCE_INDUSTRY');
export const MilitaryProffesionalJobTranslator = fromNames('MILITARY_PROFESSIONAL');
export const ProjectAndProgramManagementJobTranslator = fromNames('PROJECT_AND_PROGRAM_MANAGEMENT');
export const PersonalCareServicesJobTranslator = fromNames('PERSONAL_CARE_SERVICES');
export const QualityAssuranceAndSafetyJobTranslator = fromNames('QUALITY_ASSURANCE_AND_SAFETY');
export const RealEstateJobTranslator = fromNames('REAL_ESTATE');
export const ReligiousProfessionalsJobTranslator = fromNames('RELIGIOUS_PROFESSIONALS');
export const RetailAndBusinessDevelopmentJobTranslator = fromNames('RETAIL_AND_BUSINESS_DEVELOPMENT');
export const ScienceAndTechnologyJobTranslator = fromNames('SCIENCE_AND_TECHNOLOGY');
export const SecurityAndEmergencyJobTranslator = fromNames('SECURITY_AND_EMERGENCY_SERVICES');
export const SkilledTradesJobTranslator = fromNames('SKILLED_TRADES_MAINTENANCE_AND_REPAIR');
export const SoftwareDevelopmentJobTranslator = fromNames('SOFTWARE_DEVELOPMENT_AND_INFORMATION_TECHNOLOGY');
export const SportsGamingEntertainmentJobTranslator = fromNames('SPORTS_GAMING_ENTERTAINMENT');
export const TransportationAndLogisticsJobTranslator = fromNames('TRANSPORTATION_AND_LOGISTICS');
export const UtilitiesJobTranslator = fromNames('UTILITIES');
export const WritingEditorialJobTranslator = fromNames('WRITING_EDITORIAL');

export class UserJobTitleTranslator {
  /** A job can have different titles in different industries. */
  translate<T extends ReceivedCode>(typeOfBusiness: ReceivedCode, jobTitle: T) {
    return translators.get(typeOfBusiness)?.translate(jobTitle) ?? jobTitle;
  }
}
