import type { EN_TEXTS } from './en_texts';

type Texts = typeof EN_TEXTS;

type PathIn<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string ? Name : `${Name}.${PathIn<Group[Name]>}`;
}[keyof Group & string];

/**
 * Key of a text, for example "advanced_trading:book.price". It consists of a namespace, a colon and the path of the
 * text.
 */
export type TextKey = {
  [Namespace in keyof Texts & string]: `${Namespace}:${PathIn<Texts[Namespace]>}`;
}[keyof Texts & string];

/**
 * Text that is shown unchanged and not looked up, such as a name, a sentence that the app has composed, or a message
 * from a server.
 */
export type Phrase = string & { readonly isPhrase: true };

export const phrase = (text: string) => text as Phrase;

/** Any text or key that a component can show. For an empty string, the component shows nothing. */
export type AnyText = TextKey | Phrase | '';
