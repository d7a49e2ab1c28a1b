import type { TransferFundsGiftEvent } from '../enums/funding';

export type GiftOccasion = {
  event: TransferFundsGiftEvent;
  /** File names of its card pictures. */
  templates: string[];
};

export type SendTransferFundsRequest = {
  amount: number;
  /** The two-factor code. */
  code: string;
  email: string;
  gift: { event: TransferFundsGiftEvent; img: string };
  note: string;
  productId: number;
};
