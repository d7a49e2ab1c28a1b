export type ActiveGiftEvent = {
  /** A code of `GiftEvent`, or a new one. */
  event: string;
  /** File names of the gift card's images. */
  templates: string[];
};

export type SendTransferFundsRequest = {
  amount: number;
  /** Two-factor code. */
  code: string;
  email: string;
  gift: { event: string; img: string };
  note: string;
  productId: number;
};
