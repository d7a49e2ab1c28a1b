export type TextValues = Record<string, string | number>;

const own = (group: unknown, name: string): unknown =>
  typeof group === 'object' && group !== null && Object.hasOwn(group, name)
    ? (group as Record<string, unknown>)[name]
    : undefined;

/**
 * Returns the text for a key, and replaces {{names}} in the text with values. If there is no text for the key, returns
 * the key without its first part, for example "dates.today" for "common:dates.today". Text that isn't a key is returned
 * unchanged.
 */
export function lookUp(texts: object, key: string, values: TextValues = {}): string {
  const [namespace = '', ...levels] = key.split(':');
  const group = own(texts, namespace);
  if (key.includes(' ') || !levels.length || !group) return key;

  const path = levels.join('.');
  const text = path.split('.').reduce(own, group);
  if (typeof text !== 'string') return path;
  return text.replace(/\{\{\s*(\w+)\s*\}\}/g, (_, name) => String(own(values, name) ?? ''));
}
