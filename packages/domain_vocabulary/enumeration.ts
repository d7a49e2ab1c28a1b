type NameOf<Code extends string> = Code extends `${infer Word}_${infer Rest}`
  ? `${Capitalize<Lowercase<Word>>}${NameOf<Rest>}`
  : Capitalize<Lowercase<Code>>;

type Enumeration<Code extends string, Names> = {
  readonly [C in Code as C extends keyof Names ? Names[C] & string : NameOf<C>]: C;
};

const nameOf = (code: string) =>
  code
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join('');

/**
 * Creates an enumeration from codes. For example, the code "MANUAL_REVIEW" becomes the member `ManualReview`. `names`
 * defines the member names that can't be derived from their codes.
 */
export function enumeration<Code extends string, const Names extends { [C in Code]?: string } = object>(
  codes: readonly Code[],
  names?: Names,
) {
  const members = codes.map((code) => [names?.[code] ?? nameOf(code), code]);
  return Object.fromEntries(members) as Enumeration<Code, Names>;
}

/** Creates an enumeration in which the name of each member is also its code, for example `{ Web: 'Web' }`. */
export const selfNamed = <Code extends string>(codes: readonly Code[]) =>
  Object.fromEntries(codes.map((code) => [code, code])) as { readonly [C in Code]: C };

/** Union of all codes in an enumeration. */
export type CodeOf<Members> = Members[keyof Members];

/** A code from the back end. It may be missing, or unknown to this version of the app. */
export type ReceivedCode = string | null | undefined;
