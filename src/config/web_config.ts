import type {
  DepositKeyPatternElement,
  DepositTemplateForm,
  WithdrawConfigType,
  WithdrawTemplateForm,
} from '@/api/enums/funding';

export const ProductType = {
  CryptoCurrency: 'CryptoCurrency',
  NationalCurrency: 'NationalCurrency',
} as const;
export type ProductType = (typeof ProductType)[keyof typeof ProductType];

/** A network on which users can deposit a product. */
export type DepositProviderConfig = {
  /** Id of the crypto network, such as Ethereum, in the trading engine. */
  accountProviderId: number;
  network: string;
  suspended: boolean;
  disabled?: boolean;
  fee?: number;
  depositKeyPattern: DepositKeyPatternElement[];
  canGenerateDepositKeys: boolean;
  templateForm: DepositTemplateForm;
  note?: string;
};

/** A network, or another method such as a wire transfer, by which users can withdraw a product. */
export type WithdrawProviderConfig = {
  /** Id of the network or withdrawal method in the trading engine. */
  accountProviderId: number;
  type: WithdrawConfigType;
  network: string;
  suspended: boolean;
  disabled?: boolean;
  fee?: number;
  /**
   * Pattern of valid addresses, written as "/pattern/flags". Without a pattern, the product's symbol determines which
   * addresses are valid.
   */
  addressValidatorRegex?: string;
  templateForm: WithdrawTemplateForm;
  /**
   * Name of the product's withdrawal template in the trading engine. If this field is missing or
   * "DefaultWithdrawTemplate", the template's name is the product's symbol, such as "XRP".
   */
  withdrawTemplateType?: string;
  whitelisting?: boolean;
};

export type ProviderConfig = DepositProviderConfig | WithdrawProviderConfig;

/**
 * A product that the exchange offers. The first available network in `depositConfigs` is the default for deposits, and
 * the first one in `withdrawConfigs` is the default for withdrawals.
 */
export type ProductConfig = {
  productId: number;
  symbol: string;
  type: ProductType;
  fullName: string;
  description?: string;
  /** Number of decimals of the product's amounts. Amounts with more decimals are rounded down. */
  decimalPlaces: number;
  iconMobile: string;
  color: string;
  /** True if users can't choose the product in lists. Its wallet is visible only while the user has a balance. */
  isPrivate?: boolean;
  /** False if the app must not show the product's wallet. */
  visible?: boolean;
  depositConfigs: DepositProviderConfig[];
  withdrawConfigs: WithdrawProviderConfig[];
  convertConfigs: { _id: string; instrumentId: number }[];
  shortDecimalPlaces?: number;
  icon?: string;
  depositForm?: string;
  withdrawTemplateType?: string;
  addressValidatorRegex?: string;
  hasLegacyAddress?: boolean;
  whitelistingAllowed?: boolean;
  hasMultipleDepositKeys?: boolean;
};

/** A market. Users buy and sell `product1`, and `product2` is the currency of the price. */
export type InstrumentConfig = {
  instrumentId: number;
  /** Copy of `instrumentId`. */
  id: number;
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
  /** False for markets that the app must not show. */
  visible?: boolean;
};

/** The exchange's configuration, which the app requests at every start. */
export type WebConfig = {
  instruments: InstrumentConfig[];
  products: ProductConfig[];
  withdrawRequire2FA?: boolean;
  showGiftButton?: boolean;
};
