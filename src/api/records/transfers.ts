export type ActiveGiftEvent = {
  /** Occasion of the gift: a code of `GiftEvent`, or one that the app doesn't know yet. */
  event: string;
  /** File names of the gift card's images. */
  templates: string[];
};

export type SendTransferFundsRequest = {
  amount: number;
  /** Two-factor code of the user who sends the gift. */
  code: string;
  email: string;
  gift: { event: string; img: string };
  note: string;
  productId: number;
};
