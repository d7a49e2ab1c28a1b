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
  /** Among the occasions on offer. */
  occasion: number;
  /** The file name of the card's picture. */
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

/** Its only picture is chosen with it; of several the person picks one. */
export function chooseOccasion(occasion: number, { templates }: ActiveGiftEvent): Partial<GiftDraft> {
  const [first = '', ...others] = templates;
  return { occasion, template: others.length ? '' : first };
}

/** To whom it goes. */
export const recipientOf = ({ email }: GiftDraft) => email.trim().toLowerCase();

/** As it is sent: the back end takes plain signs only. */
export const noteOf = ({ note }: GiftDraft) => plainText(note);

export const emailProblem = (gift: GiftDraft) => getEmailValidationError(recipientOf(gift));
export const noteProblem = (gift: GiftDraft) => getMessageTransferValidationError(noteOf(gift));

export const isAddressed = (gift: GiftDraft): boolean =>
  !!gift.template && !emailProblem(gift) && !noteProblem(gift);

/** Worth more than a dollar; money itself is no gift. */
export const isGivable = (position: EnginePosition): position is EnginePosition & { Amount: number } =>
  position.ProductSymbol !== 'CAD' &&
  position.Amount !== undefined &&
  decimalOrZero(position.NotionalValue).gt(1);

export const giftRequest = (
  gift: GiftDraft,
  { event }: ActiveGiftEvent,
): Omit<SendTransferFundsRequest, 'code'> => ({
  amount: decimal(gift.amount).toNumber(),
  email: recipientOf(gift),
  gift: { event, img: gift.template },
  note: noteOf(gift),
  productId: gift.productId,
});
