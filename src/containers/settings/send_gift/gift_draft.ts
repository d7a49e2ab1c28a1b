import type { GiftOccasion, SendTransferFundsRequest } from '@/api/records/transfers';
import type { EnginePosition } from '@/services/session_callbacks';
import { getEmailValidationError, getMessageTransferValidationError } from '@/services/validators';
import { decimal, decimalOrZero } from '@/utils/decimal';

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
export function chooseOccasion(occasion: number, { templates }: GiftOccasion): Partial<GiftDraft> {
  const [first = '', ...others] = templates;
  return { occasion, template: others.length ? '' : first };
}

export const isAddressed = ({ email, note, template }: GiftDraft): boolean =>
  !!template && !getEmailValidationError(email) && !getMessageTransferValidationError(note);

/** Worth more than a dollar; money itself is no gift. */
export const isGivable = ({ ProductSymbol, NotionalValue }: EnginePosition): boolean =>
  ProductSymbol !== 'CAD' && decimalOrZero(NotionalValue as EnginePosition['Amount']).gt(1);

export const giftRequest = (
  { email, note, template, productId, amount }: GiftDraft,
  { event }: GiftOccasion,
): Omit<SendTransferFundsRequest, 'code'> => ({
  amount: decimal(amount).toNumber(),
  email: email.toLowerCase(),
  gift: { event, img: template },
  note,
  productId,
});
