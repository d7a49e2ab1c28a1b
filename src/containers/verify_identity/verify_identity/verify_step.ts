/** Verification steps. Each value is the step number that the page shows. */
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

/** Returns true if the header's button leads to the previous step. On all other steps, the button closes the page. */
export const hasPreviousStep = (step: VerifyStep) => step >= VerifyStep.Date && step <= VerifyStep.ReviewInfo;
