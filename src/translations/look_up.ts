export type TextValues = Record<string, string | number>;

const own = (group: unknown, name: string): unknown =>
  typeof group === 'object' && group !== null && Object.hasOwn(group, name)
    ? (group as Record<string, unknown>)[name]
    : undefined;

/**
 * The text of a key, with the values in place of its {{names}}. Words that are no key, such as a name, a
 * time or a server's message, come back as they are; a key without a text gives its path.
 */
export function lookUp(texts: object, key: string, values: TextValues = {}): string {
  const [namespace = '', ...levels] = key.split(':');
  const group = own(texts, namespace);
  if (key.includes(' ') || !levels.length || !group) return key;

  const path = levels.join('.');
  const text = path.split('.').reduce(own, group);
  if (typeof text !== 'string') return path;
  const filled = text.replace(/\{\{\s*(\w+)\s*\}\}/g, (_, name) => String(own(values, name) ?? ''));
  return filled.replace(/(\d+) (\w+)\(s\)/g, (_, count, one) => `${count} ${one}${count === '1' ? '' : 's'}`);
}
