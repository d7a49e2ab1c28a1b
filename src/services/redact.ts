const HIDDEN = '***';
const MAX_REPORT_LENGTH = 20_000;
const MAX_JSON_LENGTH = 200_000;
const MAX_DEPTH = 10;

/**
 * Names of fields that contain credentials. Most codes are credentials, but not error codes, postal codes and the like.
 */
const SECRET = [
  'password|token|secret|signature|captcha|cookie|authorization|salt\\b',
  '(?:api|private|session|recovery)[-_]?key\\b',
  '\\b(?:otp|pin)\\b',
  '(?<!(?:error|status|message|country|postal|zip|bank|swift|area|promo|pair|currency)[-_]?)code\\b',
].join('|');
const SECRET_NAME = new RegExp(SECRET, 'i');

/** Fields in which HTTP clients keep the headers and the body of a request. */
const REQUEST_NAME = /^(headers|body|config|request)$/i;

const VALUE = `\\\\*"(?:\\\\.|[^"\\\\])*"?|'[^']*'?|[^\\s"'{[,;&][^\\s,;&}\\])]*`;
const SECRET_IN_TEXT = new RegExp(
  `\\b([\\w-]{0,40}(?:${SECRET})[\\w-]{0,40}\\\\*["']?\\s*[:=]\\s*)(?:${VALUE})`,
  'gi',
);

function isSecret(name: string, record: object): boolean {
  // Next to an error message, a field named "code" contains a harmless error code. Otherwise, it may contain a secret.
  if (/^code$/i.test(name)) return !('msg' in record || 'message' in record);
  if (name === 'data') return 'url' in record;
  return REQUEST_NAME.test(name) || SECRET_NAME.test(name);
}

/**
 * Removes secrets from text that isn't valid JSON. Such text may still contain parts of JSON, or a URL with a query.
 */
const redactText = (text: string) =>
  text
    .replace(/(\/[^\s"'<>?#/]*)[?#][^\s"'<>]*/g, '$1')
    .replace(/\b(Bearer|Basic)\s+[^\s"',]+/gi, `$1 ${HIDDEN}`)
    .replace(/\beyJ[\w-]+\.[\w.-]+/g, HIDDEN)
    .replace(SECRET_IN_TEXT, `$1${HIDDEN}`);

function attempt<Result>(work: () => Result) {
  try {
    return work();
  } catch {
    return '[unreadable]';
  }
}

/** Converts any value to plain data for the log, without secrets and of limited size. Never throws. */
export function redact(input: unknown): unknown {
  let budget = MAX_REPORT_LENGTH;
  const ancestors: unknown[] = [];

  function copy(value: unknown): unknown {
    budget -= 1;
    if (typeof value === 'string') return copyText(value);
    if (typeof value === 'function') return '[function]';
    if (typeof value === 'bigint' || typeof value === 'symbol') return String(value);
    if (typeof value === 'number' && !Number.isFinite(value)) return String(value);
    if (typeof value !== 'object' || value === null) return value;
    if (ancestors.includes(value)) return '[circular]';
    if (ancestors.length === MAX_DEPTH) return '[…]';
    ancestors.push(value);
    const result = attempt(() => copyObject(value));
    ancestors.pop();
    return result;
  }

  function copyText(text: string): string {
    if (/^\s*[{[]/.test(text) && text.length <= MAX_JSON_LENGTH) {
      try {
        return JSON.stringify(copy(JSON.parse(text)));
      } catch {
        // Invalid JSON is treated as plain text.
      }
    }
    const isTruncated = text.length > budget;
    const start = isTruncated ? `${text.slice(0, Math.max(budget, 0))}…` : text;
    budget -= start.length;
    return redactText(start);
  }

  function copyObject(value: object): unknown {
    if (value instanceof Date) return value.toJSON();
    if (ArrayBuffer.isView(value)) return `[${value.byteLength} bytes]`;
    if (value instanceof Map) return copyObject(Object.fromEntries(value));
    if (value instanceof Set) return copyObject([...value]);

    if (Array.isArray(value)) {
      const rows: unknown[] = [];
      for (const row of value) if (budget > 0) rows.push(copy(row));
      return rows;
    }
    const record = value as Record<string, unknown>;
    // `Object.keys` doesn't return the fields of an error.
    const errorFields = 'stack' in value ? ['name', 'message', 'stack', 'cause'] : [];
    const result: Record<string, unknown> = {};
    for (const key of new Set([...errorFields, ...Object.keys(value)])) {
      if (budget > 0) result[key] = attempt(() => copyField(key, record));
    }
    return result;
  }

  function copyField(name: string, record: Record<string, unknown>): unknown {
    const value = record[name];
    const isHarmless = value === undefined || value === null || value === '' || typeof value === 'boolean';
    return !isHarmless && isSecret(name, record) ? HIDDEN : copy(value);
  }

  return copy(input);
}
