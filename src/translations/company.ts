/** QOVA's company data, which appears in the app's texts. All values are examples until a release. */
export const COMPANY = {
  legalName: 'QOVA Exchange Inc.',
  address: ['100 Example Street', 'Toronto, ON M5X 1A1'],
  /** Address of the bank that receives deposits by wire. */
  bankAddress: ['200 Example Avenue', 'Toronto, ON M5X 2B2'],
  website: 'qova.example',
  supportEmail: 'support@qova.example',
  complianceEmail: 'compliance@qova.example',
};
