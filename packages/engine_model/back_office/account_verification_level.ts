/**
 * Levels of an account in the engine; the value 3 is unassigned.
 */
export enum AccountVerificationLevel {
  NotVerified = 0,
  UnderReview = 1,
  Verified = 2,
  LiquidationOnly = 4,
  Professional = 5,
  PEP = 6,
  OtcTradeMaker = 7,
}
