import { GiftEvent } from '@/api/enums/funding';
import { type AnyText, phrase, type TextKey } from '@/translations';
import { humanizeCode } from '@/utils/humanize_code';

/** Name of an occasion, and the sentence that the recipient reads. */
type EventTexts = { textKey: AnyText; sentence: TextKey };

const GIFT_EVENT_TEXTS = new Map<string, EventTexts>([
  [GiftEvent.Birthday, { textKey: 'gifts:birthday', sentence: 'gifts:sentences.birthday' }],
  [GiftEvent.Christmas, { textKey: 'gifts:christmas', sentence: 'gifts:sentences.christmas' }],
  [GiftEvent.Graduation, { textKey: 'gifts:graduation', sentence: 'gifts:sentences.graduation' }],
  [GiftEvent.NewYear, { textKey: 'gifts:new_year', sentence: 'gifts:sentences.new_year' }],
  [GiftEvent.LunarNewYear, { textKey: 'gifts:lunar_new_year', sentence: 'gifts:sentences.lunar_new_year' }],
  [GiftEvent.ValentinesDay, { textKey: 'gifts:valentine', sentence: 'gifts:sentences.valentine' }],
  [GiftEvent.EidUlFitr, { textKey: 'gifts:eid_ul_fitr', sentence: 'gifts:sentences.eid_ul_fitr' }],
  [GiftEvent.FathersDay, { textKey: 'gifts:fathers_day', sentence: 'gifts:sentences.fathers_day' }],
  [GiftEvent.Holidays, { textKey: 'gifts:holidays', sentence: 'gifts:sentences.holidays' }],
  [GiftEvent.Other, { textKey: 'gifts:other', sentence: 'gifts:sentences.other' }],
]);

/**
 * Returns the name of a gift's occasion and the message to the recipient. If the app doesn't know the occasion, derives
 * its name from its code.
 */
export const getGiftEventTexts = (event: string): EventTexts =>
  GIFT_EVENT_TEXTS.get(event) ?? {
    textKey: phrase(humanizeCode(event)),
    sentence: 'gifts:sentences.unknown',
  };
