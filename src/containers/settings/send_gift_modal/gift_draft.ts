import type { ActiveGiftEvent, SendTransferFundsRequest } from '@/api/records/transfers';
import type { EnginePosition } from '@/services/trading/engine_position';
import { getEmailValidationError, getMessageTransferValidationError } from '@/services/validators';
import { decimal, decimalOrZero } from '@/utils/decimal';
import { plainText } from '@/utils/plain_text';

export enum SendGiftStep {
  ChoosingEvent = 0,
  ChoosingAsset = 1,
  Sending = 2,
  Summary = 3,
  Success = 4,
}

export type GiftDraft = {
  email: string;
  note: string;
  /** Index in the list of available occasions. */
  occasion: number;
  /** File name of the gift card's image. */
  template: string;
  productId: number;
  amount: string;
};

export const NEW_GIFT: GiftDraft = {
  email: '',
  note: '',
  occasion: 0,
  template: '',
  productId: 0,
  amount: '',
};

/** Selects an occasion, and also its gift card if there is only one. */
export function chooseOccasion(occasion: number, { templates }: ActiveGiftEvent): Partial<GiftDraft> {
  const [first = '', ...others] = templates;
  return { occasion, template: others.length ? '' : first };
}

/** Returns the recipient's email address. */
export const getRecipient = ({ email }: GiftDraft) => email.trim().toLowerCase();

/** Returns the note as it is sent. The back end accepts only plain characters. */
export const getNote = ({ note }: GiftDraft) => plainText(note);

export const getEmailProblem = (gift: GiftDraft) => getEmailValidationError(getRecipient(gift));
export const getNoteProblem = (gift: GiftDraft) => getMessageTransferValidationError(getNote(gift));

export const isAddressed = (gift: GiftDraft): boolean =>
  !!gift.template && !getEmailProblem(gift) && !getNoteProblem(gift);

/**
 * Returns true if the asset can be sent as a gift: it must be worth more than one dollar and not be Canadian dollars.
 */
export const isGivable = (position: EnginePosition): position is EnginePosition & { Amount: number } =>
  position.ProductSymbol !== 'CAD' &&
  position.Amount !== undefined &&
  decimalOrZero(position.NotionalValue).gt(1);

export const createGiftRequest = (
  gift: GiftDraft,
  { event }: ActiveGiftEvent,
): Omit<SendTransferFundsRequest, 'code'> => ({
  amount: decimal(gift.amount).toNumber(),
  email: getRecipient(gift),
  gift: { event, img: gift.template },
  note: getNote(gift),
  productId: gift.productId,
});
