export type GiftOccasion = {
  /** One of `TransferFundsGiftEvent`, or one that the exchange has thought of since. */
  event: string;
  /** File names of its card pictures. */
  templates: string[];
};

export type SendTransferFundsRequest = {
  amount: number;
  /** The two-factor code. */
  code: string;
  email: string;
  gift: { event: string; img: string };
  note: string;
  productId: number;
};
