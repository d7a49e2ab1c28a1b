import type {
  DepositKeyPatternElement,
  DepositTemplateForm,
  WithdrawConfigType,
  WithdrawTemplateForm,
} from '@/api/enums/funding';

/** What a product is: a crypto-asset or a fiat currency. */
export const ProductType = {
  CryptoCurrency: 'CryptoCurrency',
  NationalCurrency: 'NationalCurrency',
} as const;
export type ProductType = (typeof ProductType)[keyof typeof ProductType];

/** A network through which a product can be received. */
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

/** A way in which a product can be sent out. */
export type WithdrawProviderConfig = {
  accountProviderId: number;
  type: WithdrawConfigType;
  network: string;
  suspended: boolean;
  disabled?: boolean;
  fee?: number;
  /** "/" pattern "/" flags; without it the address is checked by the product's symbol. */
  addressValidatorRegex?: string;
  templateForm: WithdrawTemplateForm;
  /** Absent or "DefaultWithdrawTemplate": the engine's template is named after the product. */
  withdrawTemplateType?: string;
  whitelisting?: boolean;
};

/** The engine's ids are the keys; the first of several networks is the default. */
export type ProductConfig = {
  productId: number;
  symbol: string;
  type: ProductType;
  fullName: string;
  description?: string;
  /** Amounts are cut and shown to this many decimals. */
  decimalPlaces: number;
  iconMobile: string;
  color: string;
  /** Not offered in choosers; its wallet shows only while the user holds some. */
  isPrivate?: boolean;
  /** False hides the product's wallet; absent counts as true. */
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

/** The first product is traded, the second is what it is priced in. */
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
  /** False hides the market row; absent counts as true. */
  visible?: boolean;
};

/** What the back end says at every start about the exchange. */
export type WebConfig = {
  instruments: InstrumentConfig[];
  products: ProductConfig[];
  withdrawRequire2FA?: boolean;
  showGiftButton?: boolean;
};
