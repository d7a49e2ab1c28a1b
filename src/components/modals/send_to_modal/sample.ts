/** What the mock-up shows: nobody is called so, and nobody can be sent anything there. */
export const SAMPLE = {
  name: 'Sample Person',
  address: 'sample-address-0000-0000-0000-0000',
  shortAddress: 'sample-…-0000',
  amount: '0.00000000 BTC',
  value: '$0.00 CAD',
};
