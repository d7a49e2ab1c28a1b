/** Sample data for the preview of the send sheet. It belongs to no real person. */
export const SAMPLE = {
  name: 'Sample Person',
  address: 'sample-address-0000-0000-0000-0000',
  shortAddress: 'sample-…-0000',
  amount: '0.00000000 BTC',
  value: '$0.00 CAD',
};
