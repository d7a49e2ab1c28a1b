export { COMPANY } from './company';
export { EN_TEXTS } from './en_texts';
export { i18n } from './i18n';
export type { TextValues } from './look_up';
export { type AnyText, type Phrase, phrase, type TextKey } from './text_key';
