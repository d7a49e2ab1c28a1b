/**
 * Checks that a payment method is offered only if the build defines all its details, and that the
 * currency selects the bank account. Each case loads the module afresh under its own environment
 * variables.
 */
const wire = {
  PAYEE_BANK_NAME: 'A Bank',
  PAYEE_INSTITUTION_NUMBER: '123',
  PAYEE_TRANSIT_NUMBER: '12345',
  PAYEE_SWIFT_CODE: 'ABANKXXXXXX',
  PAYEE_ACCOUNT_CAD: '1',
  PAYEE_ACCOUNT_OTHER: '2',
};

/** Loads `details.ts` while the given environment variables are set, as in a build. */
function details(env: Record<string, string>): typeof import('./details') {
  // Without the reset, `require` would return the module cached by an earlier case, with that
  // case's settings.
  jest.resetModules();
  // Removes what earlier cases left behind. `APP_ENV` isn't cleared, so every case must set it.
  for (const name of Object.keys(wire)) delete process.env[name];
  Object.assign(process.env, { PAYEE_INTERAC_EMAIL: '' }, env);
  return require('./details');
}

// Stage builds fall back to example details. In production, one empty value, such as the SWIFT
// code, removes the whole method.
test.each([
  // Columns: currency, build settings, available payment methods
  ['CAD', { APP_ENV: 'stage' }, ['INTERAC', 'WIRE']],
  ['USD', { APP_ENV: 'stage' }, ['WIRE']],
  ['CAD', { APP_ENV: 'prod' }, []],
  ['CAD', { APP_ENV: 'prod', PAYEE_INTERAC_EMAIL: 'in@a.example' }, ['INTERAC']],
  ['CAD', { APP_ENV: 'prod', ...wire }, ['WIRE']],
  ['CAD', { APP_ENV: 'prod', ...wire, PAYEE_SWIFT_CODE: '' }, []],
])(
  'offers only methods with complete payment details for deposits in %s with the build settings %j',
  (symbol, env, codes) => {
    const methods = details(env).getDepositMethods({ symbol });
    expect(methods.map(({ code }) => code)).toEqual(codes);
  },
);

test('shows different bank accounts for deposits in CAD and in USD', () => {
  const { getPaymentDetails } = details({ APP_ENV: 'prod', ...wire });
  const accounts = ['CAD', 'USD'].map(
    (symbol) =>
      getPaymentDetails('WIRE', { symbol }, { code: 'X', answer: '' }).find(
        ({ label }) => label === 'deposit:account_number',
      )?.value,
  );
  expect(accounts).toEqual(['1', '2']);
});
