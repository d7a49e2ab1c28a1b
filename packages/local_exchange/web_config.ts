/** The exchange's configuration, which the app loads from the back end at every start. */
export interface WebConfig {
  products: ProductConfig[];
  instruments: InstrumentConfig[];
  withdrawRequire2FA: boolean;
  showGiftButton: boolean;
}

export interface ProductConfig {
  productId: number;
  symbol: string;
  type: 'CryptoCurrency' | 'NationalCurrency';
  fullName: string;
  decimalPlaces: number;
  iconMobile: string;
  color: string;
  description?: string;
  isPrivate?: boolean;
  visible?: boolean;
  depositConfigs: DepositConfig[];
  withdrawConfigs: WithdrawConfig[];
  convertConfigs?: { _id: string; instrumentId: number }[];
}

export interface DepositConfig {
  accountProviderId: number;
  network: string;
  suspended: boolean;
  disabled?: boolean;
  fee?: number;
  depositKeyPattern: ('DEFAULT' | 'LEGACY' | 'SEGWIT')[];
  canGenerateDepositKeys: boolean;
  templateForm: TemplateForm;
  note?: string;
}

export interface WithdrawConfig {
  accountProviderId: number;
  type: 'TO_EXTERNAL_WALLET' | 'FIAT_WITHDRAW' | 'TRANSFER';
  network: string;
  suspended: boolean;
  disabled?: boolean;
  fee?: number;
  addressValidatorRegex?: string;
  templateForm: TemplateForm;
  withdrawTemplateType?: string;
  whitelisting?: boolean;
}

export type TemplateForm = 'ADDRESS_ONLY' | 'ADDRESS_AND_DESTINATION_TAG' | 'ADDRESS_AND_MEMO';

export interface InstrumentConfig {
  instrumentId: number;
  symbol: string;
  product1Id: number;
  product1Symbol: string;
  product2Id: number;
  product2Symbol: string;
  quantityIncrement: number;
  priceIncrement: number;
  minimumQuantity: number;
  priceDecimals: number;
  quantityDecimals: number;
  visible?: boolean;
}

export interface Market extends InstrumentConfig {
  /** Approximate value of all customers' trades in the market per day, in Canadian dollars. */
  volume: number;
  /** Value of the orders at each price of the order book, in Canadian dollars. */
  depth: number;
}
