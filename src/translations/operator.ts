/** The exchange's own particulars, as its texts give them. Whoever runs the exchange sets them here. */
export const OPERATOR = {
  legalName: 'QOVA Exchange Inc.',
  address: ['100 Example Street', 'Toronto, ON M5X 1A1'],
  /** The bank that takes wire deposits. */
  bankAddress: ['200 Example Avenue', 'Toronto, ON M5X 2B2'],
  website: 'qova.example',
  supportEmail: 'support@qova.example',
  complianceEmail: 'compliance@qova.example',
};
