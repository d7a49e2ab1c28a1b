import type { WithdrawProviderConfig } from '@/config/web_config';
import { canSend, cryptoTicket, EMPTY_FORM, netOfFee, sendLimits } from './send_form';

const network = (more: object = {}) =>
  ({
    accountProviderId: 40,
    templateForm: 'ADDRESS_ONLY',
    suspended: false,
    ...more,
  }) as WithdrawProviderConfig;
const form = { ...EMPTY_FORM, amount: '1', address: 'cosmos1' };

test.each([
  // amount, available, fee, can be sent
  ['0.2', 0.3, 0.1, true],
  ['0.20000001', 0.3, 0.1, false],
  ['0.3', 0.3, 0, true],
  ['0.1', 0.05, 0.1, false],
  ['0', 1, 0, false],
  ['', 1, 0, false],
  ['.', 1, 0, false],
  // the engine judges what the app can't
  ['0.3', 0.3, undefined, true],
  ['5', undefined, 1, false],
])('"%s" of %p with a fee of %p', (amount, available, fee, isRight) => {
  const funds = { limits: sendLimits(8, available, fee), fee: { amount: fee, isAwaited: false } };
  expect(canSend({ ...form, amount }, 'ATOM', network(), funds)).toBe(isRight);
});

test.each([
  ['0.3', 0.1, 8, '0.2'],
  ['0.1', 0.1, 8, '0'],
  ['0.05', 0.1, 8, '0'],
  ['1.23456789', 0.0000001, 6, '1.234567'],
])('%s less its fee of %p', (gross, fee, decimals, net) => {
  expect(netOfFee(gross, fee, decimals)).toBe(net);
});

const tagged = { templateForm: 'ADDRESS_AND_DESTINATION_TAG' };

test.each<[string, object, object | undefined, boolean, boolean]>([
  ['all is there', {}, {}, false, true],
  ['the fee is on its way', {}, {}, true, false],
  ['there is no network', {}, undefined, false, false],
  ['it is suspended', {}, { suspended: true }, false, false],
  ['there is no address', { address: '' }, {}, false, false],
  ['the address is not the network’s', {}, { addressValidatorRegex: '/^0x/' }, false, false],
  ['a tag is missing', {}, tagged, false, false],
  ['the tag is a blank', { tag: ' ' }, tagged, false, false],
  ['there is a tag', { tag: '12' }, tagged, false, true],
  ['a memo is left out', {}, { templateForm: 'ADDRESS_AND_MEMO' }, false, true],
])('the button, when %s', (_, entered, more, isAwaited, isRight) => {
  const funds = { limits: sendLimits(8, 2, 0), fee: { isAwaited } };
  expect(canSend({ ...form, ...entered }, 'ATOM', more && network(more), funds)).toBe(isRight);
});

const sender = { accountId: 1002, userId: 102, sardineSessionKey: 'key' };

test.each([
  [{ tag: '' }, {}, 'XRP', null],
  [{ tag: ' 77 ' }, { ...tagged, withdrawTemplateType: 'DefaultWithdrawTemplate' }, 'XRP', '77'],
  [{ tag: '77' }, {}, 'XRP', null],
  [{ tag: '0', hasNoTag: true }, { ...tagged, withdrawTemplateType: 'Ripple' }, 'Ripple', 0],
])('the ticket with %p over %p', (entered, more, template, tag) => {
  const asset = { productId: 4, symbol: 'XRP' };
  const written = JSON.stringify(
    cryptoTicket(sender, asset, network(more), { ...form, amount: '12.', ...entered }),
  );
  const templateForm = `{"UserId":102,"sardineSessionKey":"key","TemplateType":"${template}","Comment":"","ExternalAddress":"cosmos1","Tag":${JSON.stringify(tag)}}`;
  expect(written).toBe(
    `{"OMSId":1,"accountId":1002,"productId":4,"amount":"12","accountProviderId":40,"TemplateType":"${template}","templateForm":${JSON.stringify(templateForm)}}`,
  );
});
