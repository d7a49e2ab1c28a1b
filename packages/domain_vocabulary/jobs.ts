import { type CodeOf, enumeration } from './enumeration';
import { INDUSTRIES, INDUSTRY_CODES } from './industries';

/**
 * Industries in which a user can work. If the industry is `Unknown`, the user's record may describe it in the field
 * `legacyTypeOfBusiness`.
 */
export const TypeOfBusiness = enumeration([...INDUSTRY_CODES, 'UNKNOWN'], {
  FINANCE_AND_FINTECH: 'FinanceAndFinTech',
  SOFTWARE_DEVELOPMENT_AND_INFORMATION_TECHNOLOGY: 'SoftwareDevelopmentAndIT',
});
export type TypeOfBusiness = CodeOf<typeof TypeOfBusiness>;

/**
 * Job code for jobs that aren't in any of the lists below. The user's record may describe such a job in the field
 * `legacyJobTitle`.
 */
export const SystemJobs = enumeration(['UNKNOWN']);

export const AccountingJobs = INDUSTRIES.ACCOUNTING.jobs;
export const AdministrativeJobs = INDUSTRIES.ADMINISTRATIVE.jobs;
export const AgricultureAndFarmingJobs = INDUSTRIES.AGRICULTURE_AND_FARMING.jobs;
export const BankingAndMortgageProfessionals = INDUSTRIES.BANKING_AND_MORTGAGE_PROFESSIONALS.jobs;
export const BuildingConstructionJobs = INDUSTRIES.BUILDING_CONSTRUCTION.jobs;
export const BusinessManagementJobs = INDUSTRIES.BUSINESS_MANAGEMENT.jobs;
export const ClientSupportJobs = INDUSTRIES.CLIENT_SUPPORT.jobs;
export const DesignAndCreativityJobs = INDUSTRIES.DESIGN_AND_CREATIVITY.jobs;
export const EducationAndTrainingJobs = INDUSTRIES.EDUCATION_AND_TRAINING.jobs;
export const EngineeringAndArchitectJobs = INDUSTRIES.ENGINEERING_AND_ARCHITECT.jobs;
export const FinanceAndFinTechJobs = INDUSTRIES.FINANCE_AND_FINTECH.jobs;
export const FoodServicesAndHospitalityJobs = INDUSTRIES.FOOD_SERVICES_AND_HOSPITALITY.jobs;
export const GovernmentAndDiplomaticJobs = INDUSTRIES.GOVERNMENT_AND_DIPLOMATIC.jobs;
export const HumanResourcesJobs = INDUSTRIES.HUMAN_RESOURCES.jobs;
export const InsuranceJobs = INDUSTRIES.INSURANCE.jobs;
export const LegalJobs = INDUSTRIES.LEGAL.jobs;
export const ManufacturingAndOperationsJobs = INDUSTRIES.MANUFACTURING_AND_OPERATIONS.jobs;
export const MarketingJobs = INDUSTRIES.MARKETING.jobs;
export const MedicalAndHealthJobs = INDUSTRIES.MEDICAL_AND_HEALTH.jobs;
export const ResourceIndustryJobs = INDUSTRIES.RESOURCE_INDUSTRY.jobs;
export const MilitaryProfessionals = INDUSTRIES.MILITARY_PROFESSIONAL.jobs;
export const ProjectAndProgramManagementJobs = INDUSTRIES.PROJECT_AND_PROGRAM_MANAGEMENT.jobs;
export const PersonalCareServices = INDUSTRIES.PERSONAL_CARE_SERVICES.jobs;
export const QualityAssuranceAndSafetyJobs = INDUSTRIES.QUALITY_ASSURANCE_AND_SAFETY.jobs;
export const RealEstateJobs = INDUSTRIES.REAL_ESTATE.jobs;
export const ReligiousProfessionals = INDUSTRIES.RELIGIOUS_PROFESSIONALS.jobs;
export const RetailAndBusinessDevelopmentJobs = INDUSTRIES.RETAIL_AND_BUSINESS_DEVELOPMENT.jobs;
export const ScienceAndTechnologyJobs = INDUSTRIES.SCIENCE_AND_TECHNOLOGY.jobs;
export const SecurityAndEmergencyServicesJobs = INDUSTRIES.SECURITY_AND_EMERGENCY_SERVICES.jobs;
export const SkilledTradesMaintenanceAndRepairJobs = INDUSTRIES.SKILLED_TRADES_MAINTENANCE_AND_REPAIR.jobs;
export const SoftwareDevelopmentAndItJobs = INDUSTRIES.SOFTWARE_DEVELOPMENT_AND_INFORMATION_TECHNOLOGY.jobs;
export const SportsGamingAndEntertainmentJobs = INDUSTRIES.SPORTS_GAMING_ENTERTAINMENT.jobs;
export const TransportationAndLogisticsJobs = INDUSTRIES.TRANSPORTATION_AND_LOGISTICS.jobs;
export const UtilitiesJobs = INDUSTRIES.UTILITIES.jobs;
export const WritingEditorialJobs = INDUSTRIES.WRITING_EDITORIAL.jobs;

// Job codes that users can no longer choose.
export const BUILDING_CONSTRUCTION_DEPRECATED_JOBS = INDUSTRIES.BUILDING_CONSTRUCTION.retired;
export const DESIGN_AND_CREATIVITY_DEPRECATED_JOBS = INDUSTRIES.DESIGN_AND_CREATIVITY.retired;
export const EDUCATION_AND_TRAINING_DEPRECATED_JOBS = INDUSTRIES.EDUCATION_AND_TRAINING.retired;
export const GOVERNMENT_AND_DIPLOMATIC_DEPRECATED_JOBS = INDUSTRIES.GOVERNMENT_AND_DIPLOMATIC.retired;
export const MEDICAL_AND_HEALTH_DEPRECATED_JOBS = INDUSTRIES.MEDICAL_AND_HEALTH.retired;
export const SKILLED_TRADES_MAINTENANCE_AND_REPAIR_DEPRECATED_JOBS =
  INDUSTRIES.SKILLED_TRADES_MAINTENANCE_AND_REPAIR.retired;
export const TRANSPORTATION_AND_LOGISTICS_DEPRECATED_JOBS = INDUSTRIES.TRANSPORTATION_AND_LOGISTICS.retired;
