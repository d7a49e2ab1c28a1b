/*
 * Seeds a user whose address book covers the unusual kinds of contacts, plus a bank account. The
 * table names products and networks in readable form, and `seedContacts` translates them to the
 * ids that records contain. The bank account is saved before the contact that refers to it,
 * because that contact needs its id.
 */
import type { CryptoAddress } from '@/api/records/address_book';
import { findProduct } from '../lookup';
import { addresses } from '../rest/address_book';
import { saveBankAccount } from '../rest/bank_accounts';
import { createId } from '../rest/collection';
import type { World } from '../types';
import { createCustomer } from './create_user';

const FUNDS = { CAD: '3100', BTC: '0.052', ETH: '1.1', XRP: '640' };

/**
 * `symbol` and `network` exist only in this table. They are replaced with `productId` and
 * `accountProviderId` when the contact is stored.
 */
type Contact = Partial<CryptoAddress> & {
  address: string;
  symbol: string;
  network?: string;
};

/**
 * The combinations matter more than the names: each entry differs in its network, tag,
 * whitelisting or favourite mark. Keep them when you add entries.
 */
const CONTACTS: Contact[] = [
  {
    // An old contact without a name, from a time when names were optional.
    name: undefined,
    symbol: 'ETH',
    network: 'Ethereum',
    address: '0x8617E340B3D01FA5F11F306F4090FD50E238070D',
  },
  {
    name: 'Étienne',
    symbol: 'ETH',
    network: 'Ethereum',
    address: '0x52908400098527886E0F7030069857D2E4169EE7',
  },
  {
    name: 'Hardware wallet in the safe at home',
    symbol: 'BTC',
    network: 'Bitcoin',
    address: 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq',
    whitelistedStatus: 'AWAITING_FIRST_WITHDRAWAL',
    favourite: true,
  },
  {
    name: 'another exchange',
    symbol: 'XRP',
    network: 'XRP Ledger',
    address: 'rPT1Sjq2YGrBMTttX4GZHjKu9dyfzbpAYe',
    tag: '31415926',
    whitelistedStatus: 'WHITELISTED',
  },
  {
    name: 'Zoe',
    symbol: 'USDC',
    network: 'Solana',
    address: '7EcDhSYGxXyscszYEp35KHN8vvw3svAuLKTzXwCFLtV',
    favourite: true,
  },
  {
    name: 'Old wallet',
    symbol: 'USDC',
    network: 'Tron',
    address: 'TJRabPrwbZy45sbavfcjinPJC18kjpRTv8',
  },
  {
    // An old contact without a network, from a time when contacts had none.
    name: 'Paper wallet',
    symbol: 'USDC',
    address: '0xde709f2102306220921060314715629080e2fb77',
  },
];

/**
 * Creates a user with a contact for each special case: without a name, with a tag, in each state of whitelisting, and
 * with a suspended, removed or unknown network.
 */
export function seedContacts(world: World) {
  const ruby = { userName: 'ruby', firstName: 'Ruby', lastName: 'Caron', twoFactorOn: true };
  const { user } = createCustomer(world, ruby, { funds: FUNDS });

  const common = { favourite: false, whitelistedStatus: 'NON_WHITELISTED' } as const;
  // The contacts are pushed straight into this list, so it has to be the stored list of the user
  // and not a copy.
  const book = addresses.listForUser(world, user.userId);
  for (const { symbol, network, ...contact } of CONTACTS) {
    const { productId, withdrawConfigs } = findProduct(world, symbol);
    // Finds nothing if the contact has no network or the product no longer offers it. The contact
    // is then stored with an undefined `accountProviderId`.
    const config = withdrawConfigs.find((one) => one.network === network);
    // The order of the spreads matters: `common` supplies defaults, and the contact overrides
    // them. The Bitcoin contact, for example, ends up with `favourite` true and its own
    // whitelisting state.
    book.push({
      ...common,
      ...contact,
      _id: createId(world),
      productId,
      accountProviderId: config?.accountProviderId,
    });
  }

  const { _id } = saveBankAccount(world, user, {
    name: 'Ruby Caron',
    accountNumber: '20914417',
    transitNumber: '00412',
    bankCode: '003',
    bankName: 'Royal Bank of Canada',
    description: 'Savings at the bank',
    type: 'EFT',
  });
  // A contact for the user's own bank account: it belongs to the Canadian dollar, takes that
  // product's first withdrawal method, and points to the account by `bankAccountId`.
  const { productId, withdrawConfigs } = findProduct(world, 'CAD');
  book.push({
    ...common,
    _id: createId(world),
    name: 'Myself',
    productId,
    accountProviderId: withdrawConfigs[0]?.accountProviderId,
    address: '',
    bankAccountId: _id,
  });
}
