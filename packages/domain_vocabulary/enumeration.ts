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
 * Names the codes of a closed list, in their order: `ManualReview` is "MANUAL_REVIEW". `names` gives the
 * members whose names do not follow from their codes.
 */
export function enumeration<Code extends string, const Names extends { [C in Code]?: string } = object>(
  codes: readonly Code[],
  names?: Names,
) {
  const members = codes.map((code) => [names?.[code] ?? nameOf(code), code]);
  return Object.fromEntries(members) as Enumeration<Code, Names>;
}

/** A closed list whose members are named exactly like their codes. */
export const selfNamed = <Code extends string>(codes: readonly Code[]) =>
  Object.fromEntries(codes.map((code) => [code, code])) as { readonly [C in Code]: C };

/** Any code of an enumeration. */
export type CodeOf<Members> = Members[keyof Members];

/** A code as a record may hold it: perhaps not there, perhaps in no enumeration. */
export type ReceivedCode = string | null | undefined;
