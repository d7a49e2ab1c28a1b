import { INDUSTRIES, INDUSTRY_CODES } from './industries';
import {
  AgricultureAndFarmingJobs,
  BusinessManagementJobs,
  FoodServicesAndHospitalityJobs,
  GovernmentAndDiplomaticJobs,
  RetailAndBusinessDevelopmentJobs,
  SkilledTradesMaintenanceAndRepairJobs,
  SportsGamingAndEntertainmentJobs,
  SystemJobs,
} from './jobs';

/** Job codes of all industries. A job that exists in several industries occurs several times. */
export const JOB_TITLES: readonly string[] = [
  SystemJobs,
  ...INDUSTRY_CODES.filter((code) => code !== 'RESOURCE_INDUSTRY').map((code) => INDUSTRIES[code].jobs),
  INDUSTRIES.RESOURCE_INDUSTRY.jobs,
].flatMap((jobs) => Object.values(jobs));

/** Jobs that raise a user's risk rating. */
export const HIGH_RR_JOBS: readonly string[] = [
  AgricultureAndFarmingJobs.CannabisDispensaryWorker,
  AgricultureAndFarmingJobs.CannabisCultivationSiteWorker,
  AgricultureAndFarmingJobs.CannabisLabTechnician,
  AgricultureAndFarmingJobs.FishFarmer,
  BusinessManagementJobs.CasinoManager,
  FoodServicesAndHospitalityJobs.Bartender,
  FoodServicesAndHospitalityJobs.FoodAndBeverageServer,
  FoodServicesAndHospitalityJobs.RestaurantManager,
  FoodServicesAndHospitalityJobs.Server,
  GovernmentAndDiplomaticJobs.AboriginalBandChef,
  GovernmentAndDiplomaticJobs.Ambassador,
  GovernmentAndDiplomaticJobs.CityOrTownCouncillor,
  GovernmentAndDiplomaticJobs.DeputyMinisterOrEquivalentRank,
  GovernmentAndDiplomaticJobs.DiplomatAttacheCounsellor,
  GovernmentAndDiplomaticJobs.ExecutiveCouncilMemberOfGovernment,
  GovernmentAndDiplomaticJobs.HeadOfAGovernmentAgency,
  GovernmentAndDiplomaticJobs.HeadOfStateOrGovernment,
  GovernmentAndDiplomaticJobs.LeaderOrPresidentOfPoliticalParty,
  GovernmentAndDiplomaticJobs.Mayor,
  GovernmentAndDiplomaticJobs.MemberOfLegislatureParliament,
  GovernmentAndDiplomaticJobs.PresidentOfStateOwnedCompanyOrBank,
  RetailAndBusinessDevelopmentJobs.JewellerAndPreciousMetalsDealer,
  RetailAndBusinessDevelopmentJobs.PawnBrokerOwnerOrOperator,
  SkilledTradesMaintenanceAndRepairJobs.Fisherman,
  SportsGamingAndEntertainmentJobs.CasinoDealer,
  SportsGamingAndEntertainmentJobs.CasinoManager,
  SportsGamingAndEntertainmentJobs.CasinoCashier,
  SportsGamingAndEntertainmentJobs.CasinoSurveillanceSecurity,
  SportsGamingAndEntertainmentJobs.GamingAdministrator,
  SportsGamingAndEntertainmentJobs.GamingOperator,
  SportsGamingAndEntertainmentJobs.GamblingCageWorker,
  SportsGamingAndEntertainmentJobs.GamblingDealer,
  SportsGamingAndEntertainmentJobs.HorseRacingBettingOperator,
];
