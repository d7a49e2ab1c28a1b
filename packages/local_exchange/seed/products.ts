import type { DepositConfig, ProductConfig, TemplateForm, WithdrawConfig } from '../web_config';

export interface SeedProduct extends Pick<ProductConfig, 'isPrivate' | 'visible'> {
  productId: number;
  symbol: string;
  fullName: string;
  color: string;
  description: string;
  /** Price of the asset in Canadian dollars when the local exchange starts. */
  price: number;
  /** Typical change of the asset's price within a day, as a fraction of the price. */
  dailyMove: number;
  networks: SeedNetwork[];
}

interface SeedNetwork {
  name: string;
  /** Pattern of valid addresses for withdrawals. Without a pattern, the app checks the asset's usual address format. */
  address?: RegExp;
  fee: number;
  form?: TemplateForm;
  keys?: DepositConfig['depositKeyPattern'];
  suspended?: boolean;
  disabled?: boolean;
  note?: string;
  /** False for a network whose addresses users can't whitelist. By default, true. */
  whitelisting?: boolean;
}

const ethereum = { name: 'Ethereum', address: /^0x[0-9a-fA-F]{40}$/ };
const base58 = /^[1-9A-HJ-NP-Za-km-z]{32,44}$/;

/** All crypto-assets of the exchange. `config.ts` defines the two fiat currencies. */
export const PRODUCTS: SeedProduct[] = [
  {
    productId: 1,
    symbol: 'BTC',
    fullName: 'Bitcoin',
    color: '#F7931A',
    description: 'The first decentralised currency, kept by its own network since 2009.',
    price: 128450,
    dailyMove: 0.022,
    networks: [
      {
        name: 'Bitcoin',
        address: /^(bc1[a-z0-9]{25,87}|[13][1-9A-HJ-NP-Za-km-z]{25,34})$/,
        fee: 0.0002,
        keys: ['LEGACY', 'SEGWIT'],
      },
    ],
  },
  {
    productId: 2,
    symbol: 'ETH',
    fullName: 'Ethereum',
    color: '#627EEA',
    description: 'A network for programs that run without an owner, paid for in ether.',
    price: 4812.5,
    dailyMove: 0.028,
    networks: [{ ...ethereum, fee: 0.002 }],
  },
  {
    productId: 3,
    symbol: 'SOL',
    fullName: 'Solana',
    color: '#7B61FF',
    description: 'A network built for many small and fast payments.',
    price: 236.4,
    dailyMove: 0.036,
    networks: [{ name: 'Solana', address: base58, fee: 0.01 }],
  },
  {
    productId: 4,
    symbol: 'XRP',
    fullName: 'XRP',
    color: '#346AA9',
    description: 'A currency for payments between banks and across borders.',
    price: 3.4125,
    dailyMove: 0.03,
    networks: [
      {
        name: 'XRP Ledger',
        address: /^r[1-9A-HJ-NP-Za-km-z]{24,34}$/,
        fee: 0.25,
        form: 'ADDRESS_AND_DESTINATION_TAG',
        note: 'a deposit without its destination tag can be lost.',
      },
    ],
  },
  {
    productId: 7,
    symbol: 'LTC',
    fullName: 'Litecoin',
    color: '#4A6FA5',
    description: 'One of the oldest currencies after Bitcoin, with quicker blocks.',
    price: 142.8,
    dailyMove: 0.026,
    networks: [{ name: 'Litecoin', fee: 0.002 }],
  },
  {
    productId: 8,
    symbol: 'ADA',
    fullName: 'Cardano',
    color: '#0033AD',
    description: 'A network that is developed from published research.',
    price: 0.9482,
    dailyMove: 0.034,
    networks: [{ name: 'Cardano', address: /^addr1[a-z0-9]{50,100}$/, fee: 1 }],
  },
  {
    productId: 9,
    symbol: 'DOGE',
    fullName: 'Dogecoin',
    color: '#C2A633',
    description: 'Began as a joke in 2013 and stayed.',
    price: 0.27315,
    dailyMove: 0.042,
    networks: [{ name: 'Dogecoin', address: /^D[1-9A-HJ-NP-Za-km-z]{25,34}$/, fee: 5 }],
  },
  {
    productId: 10,
    symbol: 'DOT',
    fullName: 'Polkadot',
    color: '#E6007A',
    description: 'Ties separate networks together.',
    price: 6.214,
    dailyMove: 0.033,
    networks: [{ name: 'Polkadot', address: /^1[1-9A-HJ-NP-Za-km-z]{45,48}$/, fee: 0.1 }],
  },
  {
    productId: 11,
    symbol: 'LINK',
    fullName: 'Chainlink',
    color: '#2A5ADA',
    description: 'Brings prices and other outside data to programs on a network.',
    price: 24.87,
    dailyMove: 0.035,
    networks: [{ ...ethereum, fee: 0.3 }],
  },
  {
    productId: 12,
    symbol: 'AVAX',
    fullName: 'Avalanche',
    color: '#E84142',
    description: 'A network of networks that settles within a second.',
    price: 38.65,
    dailyMove: 0.037,
    networks: [{ name: 'Avalanche C-Chain', address: ethereum.address, fee: 0.02 }],
  },
  {
    // An asset with four networks: two active ones, a suspended one and a removed one.
    productId: 13,
    symbol: 'USDC',
    fullName: 'USD Coin',
    color: '#2775CA',
    description: 'A coin that is worth one US dollar.',
    price: 1.3782,
    dailyMove: 0.003,
    networks: [
      { ...ethereum, fee: 4 },
      { name: 'Solana', address: base58, fee: 1, suspended: true },
      { ...ethereum, name: 'Polygon', fee: 0.5, whitelisting: false },
      { name: 'Tron', address: /^T[1-9A-HJ-NP-Za-km-z]{33}$/, fee: 1, disabled: true },
    ],
  },
  {
    // An asset that can only be traded against the US dollar.
    productId: 14,
    symbol: 'ATOM',
    fullName: 'Cosmos',
    color: '#5064A8',
    description: 'Lets independent networks talk to each other.',
    price: 6.48,
    dailyMove: 0.034,
    networks: [{ name: 'Cosmos Hub', fee: 0.05, form: 'ADDRESS_AND_MEMO' }],
  },
  {
    // An asset whose order book contains only small orders.
    productId: 15,
    symbol: 'XLM',
    fullName: 'Stellar',
    color: '#5B6B7F',
    description: 'Made for sending small amounts at a small fee.',
    price: 0.4127,
    dailyMove: 0.031,
    networks: [{ name: 'Stellar', address: /^G[A-Z2-7]{55}$/, fee: 0.1, form: 'ADDRESS_AND_MEMO' }],
  },
  {
    productId: 16,
    symbol: 'MAPL',
    fullName: 'Maple Private Fund',
    color: '#B23A48',
    description: 'Units of a private fund. They can be sent, not bought.',
    price: 25,
    dailyMove: 0.004,
    isPrivate: true,
    networks: [{ ...ethereum, fee: 0 }],
  },
  {
    productId: 17,
    symbol: 'BCH',
    fullName: 'Bitcoin Cash',
    color: '#0AC18E',
    description: 'A branch of Bitcoin with larger blocks.',
    price: 702.4,
    dailyMove: 0.03,
    visible: false,
    networks: [{ name: 'Bitcoin Cash', address: /^(bitcoincash:)?q[a-z0-9]{41}$/, fee: 0.001 }],
  },
  {
    // Hedera addresses are often copied together with a memo, as "address-memo". The app must then ask the user to
    // enter only the address, because the memo has a field of its own.
    productId: 18,
    symbol: 'HBAR',
    fullName: 'Hedera',
    color: '#3D4251',
    description: 'A ledger that is run by a council of companies.',
    price: 0.3164,
    dailyMove: 0.034,
    networks: [{ name: 'Hedera', address: /^0\.0\.\d{3,10}/, fee: 1, form: 'ADDRESS_AND_MEMO' }],
  },
  {
    // An asset that users can't buy, because it has no market of its own. Its only use is to pay for bitcoin in the
    // market BTC/USDT.
    productId: 19,
    symbol: 'USDT',
    fullName: 'Tether',
    color: '#26A17B',
    description: 'A coin that is worth one US dollar.',
    price: 1.3781,
    dailyMove: 0.003,
    networks: [{ ...ethereum, fee: 4 }],
  },
];

export function createCryptoProduct(seed: SeedProduct, iconMobile: string): ProductConfig {
  const { productId, symbol, fullName, color, description, isPrivate, visible } = seed;
  return {
    productId,
    symbol,
    type: 'CryptoCurrency',
    fullName,
    decimalPlaces: 8,
    iconMobile,
    color,
    description,
    isPrivate,
    visible,
    depositConfigs: seed.networks.map((network, i) => deposit(network, productId * 10 + i)),
    withdrawConfigs: seed.networks.map((network, i) => withdraw(network, productId * 10 + i)),
  };
}

function deposit(network: SeedNetwork, accountProviderId: number): DepositConfig {
  return {
    accountProviderId,
    network: network.name,
    suspended: network.suspended ?? false,
    disabled: network.disabled,
    depositKeyPattern: network.keys ?? ['DEFAULT'],
    canGenerateDepositKeys: true,
    templateForm: network.form ?? 'ADDRESS_ONLY',
    note: network.note,
  };
}

function withdraw(network: SeedNetwork, accountProviderId: number): WithdrawConfig {
  return {
    accountProviderId,
    type: 'TO_EXTERNAL_WALLET',
    network: network.name,
    suspended: network.suspended ?? false,
    disabled: network.disabled,
    fee: network.fee,
    addressValidatorRegex: network.address && String(network.address),
    templateForm: network.form ?? 'ADDRESS_ONLY',
    withdrawTemplateType: 'DefaultWithdrawTemplate',
    whitelisting: network.whitelisting ?? true,
  };
}
