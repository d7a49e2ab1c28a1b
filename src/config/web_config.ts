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

/** A network on which a product can be deposited. */
export type DepositProviderConfig = {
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

/** A network or method with which a product can be withdrawn. */
export type WithdrawProviderConfig = {
  accountProviderId: number;
  type: WithdrawConfigType;
  network: string;
  suspended: boolean;
  disabled?: boolean;
  fee?: number;
  /** Written as "/pattern/flags". Without it, the address is checked by the product's symbol. */
  addressValidatorRegex?: string;
  templateForm: WithdrawTemplateForm;
  /** If it is missing or "DefaultWithdrawTemplate", the engine's template has the product's name. */
  withdrawTemplateType?: string;
  whitelisting?: boolean;
};

/** Networks are listed by the engine's ids. The first one is the default. */
export type ProductConfig = {
  productId: number;
  symbol: string;
  type: ProductType;
  fullName: string;
  description?: string;
  /** Amounts are rounded down to this number of decimals. */
  decimalPlaces: number;
  iconMobile: string;
  color: string;
  /** Private products aren't offered in choosers. Their wallet is visible only while the user holds some. */
  isPrivate?: boolean;
  /** False hides the product's wallet. */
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

/** `product1` is traded, and `product2` is the currency of its price. */
export type InstrumentConfig = {
  instrumentId: number;
  /** Always equal to `instrumentId`. */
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
  /** False hides the market. */
  visible?: boolean;
};

/** The exchange's configuration, requested at every start. */
export type WebConfig = {
  instruments: InstrumentConfig[];
  products: ProductConfig[];
  withdrawRequire2FA?: boolean;
  showGiftButton?: boolean;
};
