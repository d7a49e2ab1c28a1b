/*
 * Ties lookUp to the English texts, so callers pass only a key and values.
 */
import { EN_TEXTS } from './en_texts';
import { lookUp, type TextValues } from './look_up';
import type { AnyText } from './text_key';

export const i18n = {
  // AnyText limits what the compiler accepts as a key; at run time lookUp still copes with an
  // unknown key by returning it in part or whole.
  t: (key: AnyText, values?: TextValues) => lookUp(EN_TEXTS, key, values),
};
