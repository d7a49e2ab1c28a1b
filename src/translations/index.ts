export { EN_TEXTS } from './en_texts';
export { i18n } from './i18n';
export type { TextValues } from './look_up';
export { OPERATOR } from './operator';
export { type AnyText, type Phrase, phrase, type TextKey } from './text_key';
