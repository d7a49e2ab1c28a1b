import type { EN_TEXTS } from './en_texts';

type Texts = typeof EN_TEXTS;

type PathIn<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string ? Name : `${Name}.${PathIn<Group[Name]>}`;
}[keyof Group & string];

/** The key of a text: its namespace, one colon, then a path with dots ("advanced_trading:book.price"). */
export type TextKey = {
  [Namespace in keyof Texts & string]: `${Namespace}:${PathIn<Texts[Namespace]>}`;
}[keyof Texts & string];

/** Words that are shown as they are: a name, a sentence put together at run time, a server's message. */
export type Phrase = string & { readonly isPhrase: true };

export const phrase = (text: string) => text as Phrase;

/** What may be given wherever words are shown; the empty text shows nothing. */
export type AnyText = TextKey | Phrase | '';
