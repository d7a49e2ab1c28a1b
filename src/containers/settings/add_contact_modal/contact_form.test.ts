import type { CryptoAddress } from '@/api/records/address_book';
import type { ProductConfig, WithdrawProviderConfig } from '@/config/web_config';
import {
  type ContactForm,
  canSave,
  createContactRequest,
  isContactSaved,
  withNetwork,
  withProduct,
} from './contact_form';

const network = (accountProviderId: number, more: object = {}) =>
  ({
    accountProviderId,
    type: 'TO_EXTERNAL_WALLET',
    templateForm: 'ADDRESS_ONLY',
    ...more,
  }) as WithdrawProviderConfig;
const PLAIN = network(1);
const TAGGED = network(2, { templateForm: 'ADDRESS_AND_DESTINATION_TAG' });
const MEMO = network(3, { templateForm: 'ADDRESS_AND_MEMO', addressValidatorRegex: '/^G/' });
const product = (productId: number, ...withdrawConfigs: WithdrawProviderConfig[]) =>
  ({ productId, symbol: 'ATOM', withdrawConfigs }) as ProductConfig;
const ASSET = product(7, TAGGED, PLAIN, MEMO);

const FORM: ContactForm = {
  name: 'Zoe',
  product: ASSET,
  network: TAGGED,
  address: 'Gabc',
  tag: '31',
  hasNoTag: false,
  isWhitelisted: true,
};
const SENT = { accountProviderId: 2, address: 'Gabc', name: 'Zoe', productId: 7, icon: null, tag: '31' };
const picked = { uri: 'file:1', base64: 'data:image/jpeg;base64,AA' };
const picture = { uri: 'https://x/1.png?expires=5', base64: '' };
const stored = { icon: 'https://x/1.png', imageUrl: picture.uri } as CryptoAddress;

test.each<[string, Partial<ContactForm>, stored: CryptoAddress | undefined, object]>([
  ['a tag', {}, undefined, SENT],
  ['no tag', { tag: '0', hasNoTag: true }, undefined, { ...SENT, tag: '0' }],
  ['a tag that contains only spaces', { tag: '  ' }, undefined, { ...SENT, tag: null }],
  [
    "a tag that the network doesn't use",
    { network: PLAIN },
    stored,
    { ...SENT, accountProviderId: 1, tag: null },
  ],
  ['a new picture', { picture: picked }, stored, { ...SENT, icon: picked.base64 }],
  ['the stored picture', { picture }, stored, { ...SENT, icon: stored.icon }],
  [
    'a picture of which only the URL is known',
    { picture },
    { ...stored, icon: undefined },
    { ...SENT, icon: undefined },
  ],
])('creates the request for saving a contact: %s', (_, change, before, request) => {
  expect(createContactRequest({ ...FORM, ...change }, before)).toEqual(request);
});

const NEW_URL = 'https://x/2.png';

test.each([
  ['a new picture with a new URL', picked.base64, NEW_URL, true],
  ['a new picture, but still the old URL', picked.base64, stored.icon, false],
  ['the stored picture', stored.icon, stored.icon, true],
  ['no picture, but still the old URL', null, stored.icon, false],
  ['no picture, and the URL is gone', null, undefined, true],
])("checks whether a change to a contact's picture was saved: %s", (_, sent, icon, isSaved) => {
  const contact = { ...stored, ...SENT, icon };
  expect(isContactSaved(contact, { ...SENT, icon: sent }, stored)).toBe(isSaved);
  expect(isContactSaved(contact, { ...SENT, icon: sent, name: 'Joe' }, stored)).toBe(false);
});

test("clears a contact's tag and whitelisting when the user changes the network or the asset", () => {
  const emptied = { tag: '', hasNoTag: false, isWhitelisted: false };
  expect(withNetwork(FORM, MEMO)).toEqual({ ...FORM, ...emptied, network: MEMO });
  const other = product(8, PLAIN);
  expect(withProduct(FORM, other)).toEqual({ ...FORM, ...emptied, product: other, network: PLAIN });
});

test("changes nothing when the user selects the contact's current network and asset again", () => {
  expect(withProduct(withNetwork(FORM, TAGGED), ASSET)).toBe(FORM);
});

test.each([
  [{}, true],
  [{ tag: '' }, true],
  [{ name: '' }, false],
  [{ address: '' }, false],
  [{ network: undefined }, false],
  [{ network: MEMO }, true],
  [{ network: MEMO, address: 'abc' }, false],
])('checks whether a complete contact can still be saved after the change %j: %s', (change, isComplete) => {
  expect(canSave({ ...FORM, ...change })).toBe(isComplete);
});
