/*
 * Checks the rules of the withdrawal form without rendering it, from the limits of the amount to
 * the exact text of the request. `network` and `form` supply valid defaults, and the rows override
 * only what they test.
 */
import type { WithdrawProviderConfig } from '@/config/web_config';
import { buildCryptoTicket, canSend, EMPTY_FORM, getSendLimits, subtractFee } from './send_form';

const network = (more: object = {}) =>
  ({
    accountProviderId: 40,
    templateForm: 'ADDRESS_ONLY',
    suspended: false,
    ...more,
  }) as WithdrawProviderConfig;
const form = { ...EMPTY_FORM, amount: '1', address: 'cosmos1' };

// The limit must be exact: 0.3 - 0.1 is 0.19999999999999998 in JavaScript numbers, which would
// refuse 0.2. With a balance of 0.05 and a fee of 0.1, the limit is 0, not a negative number.
test.each([
  // Columns: amount, balance, fee, whether the amount can be sent
  ['0.2', 0.3, 0.1, true],
  ['0.20000001', 0.3, 0.1, false],
  ['0.3', 0.3, 0, true],
  ['0.1', 0.05, 0.1, false],
  ['0', 1, 0, false],
  ['', 1, 0, false],
  ['.', 1, 0, false],
  // If the fee is unknown, the form accepts the whole balance, because the engine checks the amount anyway. If the
  // balance is unknown, the form accepts no amount.
  ['0.3', 0.3, undefined, true],
  ['5', undefined, 1, false],
])(
  'validates a withdrawal of "%s" with a balance of %p and a fee of %p',
  (amount, available, fee, isRight) => {
    const funds = { limits: getSendLimits(8, available, fee), fee: { amount: fee, isLoading: false } };
    expect(canSend({ ...form, amount }, 'ATOM', network(), funds)).toBe(isRight);
  },
);

// The last row expects digits to be cut off: 1.23456789 - 0.0000001 = 1.23456779, which becomes
// 1.234567 and not 1.234568. A fee that uses up the amount gives '0'.
test.each([
  ['0.3', 0.1, 8, '0.2'],
  ['0.1', 0.1, 8, '0'],
  ['0.05', 0.1, 8, '0'],
  ['1.23456789', 0.0000001, 6, '1.234567'],
])('calculates the amount that remains of %s after a fee of %p', (gross, fee, decimals, net) => {
  expect(subtractFee(gross, fee, decimals)).toBe(net);
});

const tagged = { templateForm: 'ADDRESS_AND_DESTINATION_TAG' };

test.each<[string, object, object | undefined, boolean, boolean]>([
  ['the form is complete', {}, {}, false, true],
  ['the fee is loading', {}, {}, true, false],
  ['there is no network', {}, undefined, false, false],
  ['the network is suspended', {}, { suspended: true }, false, false],
  ['there is no address', { address: '' }, {}, false, false],
  ['the address is invalid on this network', {}, { addressValidatorRegex: '/^0x/' }, false, false],
  ['a required tag is missing', {}, tagged, false, false],
  ['a required tag contains only a space', { tag: ' ' }, tagged, false, false],
  ['a required tag is present', { tag: '12' }, tagged, false, true],
  ['an optional memo is missing', {}, { templateForm: 'ADDRESS_AND_MEMO' }, false, true],
])('enables the withdrawal button only for a valid form: %s', (_, entered, more, isLoading, isRight) => {
  // A balance of 2 without a fee covers the amount of 1, so the amount can't be what blocks the
  // form.
  const funds = { limits: getSendLimits(8, 2, 0), fee: { isLoading } };
  // `undefined` passes through as a missing network, while an empty object still builds the
  // default one.
  expect(canSend({ ...form, ...entered }, 'ATOM', more && network(more), funds)).toBe(isRight);
});

const sender = { accountId: 1002, userId: 102, sardineSessionKey: 'key' };

// The asset's symbol names the template unless the network has one other than the default. A tag
// is trimmed, becomes null on a network without tags, and is the number 0 if `hasNoTag` is set.
test.each([
  [{ tag: '' }, {}, 'XRP', null],
  [{ tag: ' 77 ' }, { ...tagged, withdrawTemplateType: 'DefaultWithdrawTemplate' }, 'XRP', '77'],
  [{ tag: '77' }, {}, 'XRP', null],
  [{ tag: '0', hasNoTag: true }, { ...tagged, withdrawTemplateType: 'Ripple' }, 'Ripple', 0],
])(
  'writes the withdrawal request for the input %p on a network with the settings %p',
  (entered, more, template, tag) => {
    const asset = { productId: 4, symbol: 'XRP' };
    // Compares text rather than objects, because an object comparison would ignore the order of
    // the keys. The amount '12.' must be written as "12".
    const written = JSON.stringify(
      buildCryptoTicket(sender, asset, network(more), { ...form, amount: '12.', ...entered }),
    );
    const templateForm = `{"UserId":102,"sardineSessionKey":"key","TemplateType":"${template}","Comment":"","ExternalAddress":"cosmos1","Tag":${JSON.stringify(tag)}}`;
    expect(written).toBe(
      `{"OMSId":1,"accountId":1002,"productId":4,"amount":"12","accountProviderId":40,"TemplateType":"${template}","templateForm":${JSON.stringify(templateForm)}}`,
    );
  },
);
