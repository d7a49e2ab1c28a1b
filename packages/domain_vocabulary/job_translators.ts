import type { ReceivedCode } from './enumeration';
import { INDUSTRIES, INDUSTRY_CODES, type Industry, type IndustryCode, SHARED_TITLES } from './industries';
import { titleOfCode, titleOfMember } from './titles';

type JobTranslator = {
  /**
   * Returns the English title of a job code, for example "IT Project Manager" for "IT_PROJECT_MANAGER". Each translator
   * knows the jobs of one industry, and returns all other codes unchanged.
   */
  translate<T extends ReceivedCode>(code: T): T | string;
};

/**
 * Industries whose job titles are derived from the names of enumeration members: `ITSupportAgent` becomes "IT Support
 * Agent". In other industries, they are derived from the job codes.
 */
// biome-ignore format: the list is set as a block
const TITLED_BY_NAME: readonly IndustryCode[] = [
  'MEDICAL_AND_HEALTH', 'RESOURCE_INDUSTRY', 'MILITARY_PROFESSIONAL', 'PROJECT_AND_PROGRAM_MANAGEMENT',
  'PERSONAL_CARE_SERVICES', 'QUALITY_ASSURANCE_AND_SAFETY', 'REAL_ESTATE', 'RELIGIOUS_PROFESSIONALS',
  'RETAIL_AND_BUSINESS_DEVELOPMENT', 'SCIENCE_AND_TECHNOLOGY', 'SECURITY_AND_EMERGENCY_SERVICES',
  'SKILLED_TRADES_MAINTENANCE_AND_REPAIR', 'SOFTWARE_DEVELOPMENT_AND_INFORMATION_TECHNOLOGY',
  'SPORTS_GAMING_ENTERTAINMENT', 'TRANSPORTATION_AND_LOGISTICS', 'UTILITIES', 'WRITING_EDITORIAL',
];

const jobTranslator = (industry: IndustryCode): JobTranslator => ({
  translate(code) {
    const { jobs, titles }: Industry = INDUSTRIES[industry];
    const member = Object.keys(jobs).find((name) => jobs[name] === code);
    if (!code || !member) return code;
    const title = TITLED_BY_NAME.includes(industry) ? titleOfMember(member) : titleOfCode(code);
    return titles?.[code] ?? SHARED_TITLES[code] ?? title;
  },
});

export const AccountingJobTranslator = jobTranslator('ACCOUNTING');
export const AdministrativeJobTranslator = jobTranslator('ADMINISTRATIVE');
export const AgricultureAndFarmingJobTranslator = jobTranslator('AGRICULTURE_AND_FARMING');
export const BankingAndMortgageJobTranslator = jobTranslator('BANKING_AND_MORTGAGE_PROFESSIONALS');
export const BuildingConstructionJobTranslator = jobTranslator('BUILDING_CONSTRUCTION');
export const BusinessManagementJobTranslator = jobTranslator('BUSINESS_MANAGEMENT');
export const ClientSupportJobTranslator = jobTranslator('CLIENT_SUPPORT');
export const DesignAndCreativityJobTranslator = jobTranslator('DESIGN_AND_CREATIVITY');
export const EducationAndTrainingJobTranslator = jobTranslator('EDUCATION_AND_TRAINING');
export const EngineeringAndArchitectJobTranslator = jobTranslator('ENGINEERING_AND_ARCHITECT');
export const FinanceAndFinTechJobTranslator = jobTranslator('FINANCE_AND_FINTECH');
export const FoodServicesJobTranslator = jobTranslator('FOOD_SERVICES_AND_HOSPITALITY');
export const GovernmentAndDiplomaticJobTranslator = jobTranslator('GOVERNMENT_AND_DIPLOMATIC');
export const HumanResourcesJobTranslator = jobTranslator('HUMAN_RESOURCES');
export const InsuranceJobTranslator = jobTranslator('INSURANCE');
export const LegalJobTranslator = jobTranslator('LEGAL');
export const ManufacturingAndOperationsJobTranslator = jobTranslator('MANUFACTURING_AND_OPERATIONS');
export const MarketingJobTranslator = jobTranslator('MARKETING');
export const MedicalAndHealthJobTranslator = jobTranslator('MEDICAL_AND_HEALTH');
export const ResourceIndustryJobTranslator = jobTranslator('RESOURCE_INDUSTRY');
export const MilitaryProffesionalJobTranslator = jobTranslator('MILITARY_PROFESSIONAL');
export const ProjectAndProgramManagementJobTranslator = jobTranslator('PROJECT_AND_PROGRAM_MANAGEMENT');
export const PersonalCareServicesJobTranslator = jobTranslator('PERSONAL_CARE_SERVICES');
export const QualityAssuranceAndSafetyJobTranslator = jobTranslator('QUALITY_ASSURANCE_AND_SAFETY');
export const RealEstateJobTranslator = jobTranslator('REAL_ESTATE');
export const ReligiousProfessionalsJobTranslator = jobTranslator('RELIGIOUS_PROFESSIONALS');
export const RetailAndBusinessDevelopmentJobTranslator = jobTranslator('RETAIL_AND_BUSINESS_DEVELOPMENT');
export const ScienceAndTechnologyJobTranslator = jobTranslator('SCIENCE_AND_TECHNOLOGY');
export const SecurityAndEmergencyJobTranslator = jobTranslator('SECURITY_AND_EMERGENCY_SERVICES');
export const SkilledTradesJobTranslator = jobTranslator('SKILLED_TRADES_MAINTENANCE_AND_REPAIR');
export const SoftwareDevelopmentJobTranslator = jobTranslator(
  'SOFTWARE_DEVELOPMENT_AND_INFORMATION_TECHNOLOGY',
);
export const SportsGamingEntertainmentJobTranslator = jobTranslator('SPORTS_GAMING_ENTERTAINMENT');
export const TransportationAndLogisticsJobTranslator = jobTranslator('TRANSPORTATION_AND_LOGISTICS');
export const UtilitiesJobTranslator = jobTranslator('UTILITIES');
export const WritingEditorialJobTranslator = jobTranslator('WRITING_EDITORIAL');

export class UserJobTitleTranslator {
  /**
   * Returns the English title of a job. Requires the industry, because the same job code can have different titles in
   * different industries.
   */
  translate<T extends ReceivedCode>(typeOfBusiness: ReceivedCode, jobTitle: T) {
    const industry = INDUSTRY_CODES.find((code) => code === typeOfBusiness);
    return industry ? jobTranslator(industry).translate(jobTitle) : jobTitle;
  }
}
