/** The wizard's steps, as they are counted on the screen. */
export enum VerifyStep {
  Name = 1,
  Date = 2,
  UserAddress = 3,
  Phone = 4,
  AdditionalInformation = 5,
  FinancialInformation = 6,
  ReviewInfo = 7,
  TrustedContact = 8,
  Questionnaire = 9,
}

/** On these steps the cross leads to the one before; on all others it leaves the wizard. */
export const isWayBack = (step: VerifyStep) => step >= VerifyStep.Date && step <= VerifyStep.ReviewInfo;
