/*
 * Maps the event code of a gift to its name and to the sentence for the recipient. Known codes
 * come from a fixed table. Other codes still get a readable name, made from the code itself, and a
 * general sentence, so callers needn't handle a missing entry.
 */
import { humanizeCode } from '@/shared/people/personal_data/pick_lists/humanize_code';
import { type AnyText, phrase, type TextKey } from '@/translations';

/** An occasion's name, and what the person who gets the gift reads. */
type EventTexts = { textKey: AnyText; sentence: TextKey };

/**
 * The keys must match the event codes exactly, including case. A `Map` returns undefined for a
 * code that isn't listed, even for one such as "constructor", which a plain object would find on
 * its prototype.
 */
const GIFT_EVENT_TEXTS = new Map<string, EventTexts>([
  ['BIRTHDAY', { textKey: 'gifts:birthday', sentence: 'gifts:sentences.birthday' }],
  ['CHRISTMAS', { textKey: 'gifts:christmas', sentence: 'gifts:sentences.christmas' }],
  ['GRADUATION', { textKey: 'gifts:graduation', sentence: 'gifts:sentences.graduation' }],
  ['NEW_YEAR', { textKey: 'gifts:new_year', sentence: 'gifts:sentences.new_year' }],
  ['LUNAR_NEW_YEAR', { textKey: 'gifts:lunar_new_year', sentence: 'gifts:sentences.lunar_new_year' }],
  ['VALENTINES_DAY', { textKey: 'gifts:valentine', sentence: 'gifts:sentences.valentine' }],
  ['EID_UL_FITR', { textKey: 'gifts:eid_ul_fitr', sentence: 'gifts:sentences.eid_ul_fitr' }],
  ['FATHERS_DAY', { textKey: 'gifts:fathers_day', sentence: 'gifts:sentences.fathers_day' }],
  ['HOLIDAYS', { textKey: 'gifts:holidays', sentence: 'gifts:sentences.holidays' }],
  ['OTHER', { textKey: 'gifts:other', sentence: 'gifts:sentences.other' }],
]);

/** The exchange may have thought of another one since. */
export const giftEventTexts = (event: string): EventTexts =>
  GIFT_EVENT_TEXTS.get(event) ?? {
    textKey: phrase(humanizeCode(event)),
    sentence: 'gifts:sentences.unknown',
  };
