import type { EN_TEXTS } from './en_texts';

type Texts = typeof EN_TEXTS;

type PathIn<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string ? Name : `${Name}.${PathIn<Group[Name]>}`;
}[keyof Group & string];

/** Key of a text: namespace, colon, path. For example, "advanced_trading:book.price". */
export type TextKey = {
  [Namespace in keyof Texts & string]: `${Namespace}:${PathIn<Texts[Namespace]>}`;
}[keyof Texts & string];

/** Text that is displayed as it is: a name, a sentence that is composed at run time, a server's message. */
export type Phrase = string & { readonly isPhrase: true };

export const phrase = (text: string) => text as Phrase;

/** Any displayable text. An empty one shows nothing. */
export type AnyText = TextKey | Phrase | '';
