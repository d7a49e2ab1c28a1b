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
  /** Index of the chosen occasion in the list of available occasions. */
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

/** Selects an occasion. If the occasion has only one gift card, selects this card as well. */
export function chooseOccasion(occasion: number, { templates }: ActiveGiftEvent): Partial<GiftDraft> {
  const [first = '', ...others] = templates;
  return { occasion, template: others.length ? '' : first };
}

/** Returns the recipient's email address in lower case and without surrounding spaces. */
export const getRecipient = ({ email }: GiftDraft) => email.trim().toLowerCase();

/**
 * Returns the gift's note. Replaces typographic characters, such as curly quotes, because the back end accepts only
 * plain ones.
 */
export const getNote = ({ note }: GiftDraft) => plainText(note);

export const getEmailProblem = (gift: GiftDraft) => getEmailValidationError(getRecipient(gift));
export const getNoteProblem = (gift: GiftDraft) => getMessageTransferValidationError(getNote(gift));

export const isAddressed = (gift: GiftDraft): boolean =>
  !!gift.template && !getEmailProblem(gift) && !getNoteProblem(gift);

/**
 * Returns true if the user can send this asset as a gift. The balance must be worth more than one dollar. Canadian
 * dollars can't be sent as a gift.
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
