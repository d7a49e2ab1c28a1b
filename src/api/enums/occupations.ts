/** Job titles and industries. Each member name is derived from its code: "IT_CONSULTANT" is `ItConsultant`. */
import { type CodeOf, enumeration } from 'domain_vocabulary/enumeration';
import { INDUSTRY_CODES } from 'domain_vocabulary/industries';
import * as vocabulary from 'domain_vocabulary/jobs';

export {
  AccountingJobs,
  AdministrativeJobs,
  BankingAndMortgageProfessionals,
  BuildingConstructionJobs,
  BusinessManagementJobs,
  ClientSupportJobs,
  EngineeringAndArchitectJobs,
  FinanceAndFinTechJobs,
  FoodServicesAndHospitalityJobs,
  InsuranceJobs,
  MarketingJobs,
  MilitaryProfessionals,
  ProjectAndProgramManagementJobs,
  RealEstateJobs,
  ReligiousProfessionals,
  RetailAndBusinessDevelopmentJobs,
  SecurityAndEmergencyServicesJobs,
  SportsGamingAndEntertainmentJobs,
  SystemJobs,
  TransportationAndLogisticsJobs,
  UtilitiesJobs,
  WritingEditorialJobs,
} from 'domain_vocabulary/jobs';

/**
 * 'UNKNOWN' isn't among the shared industry codes and is added here. `BusinessTypeOfBusiness`
 * starts from the same codes, so a new shared industry appears in both.
 */
export const UserTypeOfBusiness = enumeration([...INDUSTRY_CODES, 'UNKNOWN']);
export type UserTypeOfBusiness = CodeOf<typeof UserTypeOfBusiness>;

/**
 * Throws away the package's member names and derives new ones from the codes. The codes themselves
 * and their order stay the same, so values remain compatible with the package. The type parameter
 * keeps the literal codes; with plain `string`, the compiler could no longer derive exact member
 * names or unions.
 */
const namedByCode = <Code extends string>(jobs: Readonly<Record<string, Code>>) =>
  enumeration(Object.values(jobs));

/**
 * These 14 lists are rebuilt, while the 22 lists in the export above are passed on with the
 * package's own names. Moving a list from one group to the other can rename members that screens
 * use.
 */
export const AgricultureAndFarmingJobs = namedByCode(vocabulary.AgricultureAndFarmingJobs);
export const DesignAndCreativityJobs = namedByCode(vocabulary.DesignAndCreativityJobs);
export const EducationAndTrainingJobs = namedByCode(vocabulary.EducationAndTrainingJobs);
export const GovernmentAndDiplomaticJobs = namedByCode(vocabulary.GovernmentAndDiplomaticJobs);
export const HumanResourcesJobs = namedByCode(vocabulary.HumanResourcesJobs);
export const LegalJobs = namedByCode(vocabulary.LegalJobs);
export const ManufacturingAndOperationsJobs = namedByCode(vocabulary.ManufacturingAndOperationsJobs);
/**
 * An example of the difference: the package's `EMTOrParamedic` is `EmtorParamedic` here, with the
 * same code.
 */
export const MedicalAndHealthJobs = namedByCode(vocabulary.MedicalAndHealthJobs);
export const ResourceIndustryJobs = namedByCode(vocabulary.ResourceIndustryJobs);
export const PersonalCareServices = namedByCode(vocabulary.PersonalCareServices);
export const QualityAssuranceAndSafetyJobs = namedByCode(vocabulary.QualityAssuranceAndSafetyJobs);
export const ScienceAndTechnologyJobs = namedByCode(vocabulary.ScienceAndTechnologyJobs);
export const SkilledTradesMaintenanceAndRepairJobs = namedByCode(
  vocabulary.SkilledTradesMaintenanceAndRepairJobs,
);
export const SoftwareDevelopmentAndItJobs = namedByCode(vocabulary.SoftwareDevelopmentAndItJobs);
