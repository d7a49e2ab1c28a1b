/** The operator's own data in the app's texts. The operator sets it before a release. */
export const OPERATOR = {
  legalName: 'QOVA Exchange Inc.',
  address: ['100 Example Street', 'Toronto, ON M5X 1A1'],
  /** The bank for wire deposits. */
  bankAddress: ['200 Example Avenue', 'Toronto, ON M5X 2B2'],
  website: 'qova.example',
  supportEmail: 'support@qova.example',
  complianceEmail: 'compliance@qova.example',
};
