const HIDDEN = '***';
const LONGEST_REPORT = 20_000;
const LONGEST_JSON = 200_000;
const DEEPEST = 10;

/** Names whose value proves who somebody is. Codes count, but for those that say what happened or where. */
const SECRET = [
  'password|token|secret|signature|captcha|cookie|authorization|salt\\b',
  '(?:api|private|session|recovery)[-_]?key\\b',
  '\\b(?:otp|pin)\\b',
  '(?<!(?:error|status|message|country|postal|zip|bank|swift|area|promo|pair|currency)[-_]?)code\\b',
].join('|');
const SECRET_NAME = new RegExp(SECRET, 'i');

/** What HTTP clients keep of a request: its headers, its body, and records that hold both. */
const REQUEST_NAME = /^(headers|body|config|request)$/i;

const VALUE = `\\\\*"(?:\\\\.|[^"\\\\])*"?|'[^']*'?|[^\\s"'{[,;&][^\\s,;&}\\])]*`;
const SECRET_IN_PROSE = new RegExp(
  `\\b([\\w-]{0,40}(?:${SECRET})[\\w-]{0,40}\\\\*["']?\\s*[:=]\\s*)(?:${VALUE})`,
  'gi',
);

function isSecret(name: string, record: object): boolean {
  // a refused engine request and most errors have a harmless code, with the reason beside it
  if (/^code$/i.test(name)) return !('msg' in record || 'message' in record);
  if (name === 'data') return 'url' in record;
  return REQUEST_NAME.test(name) || SECRET_NAME.test(name);
}

/** Text that is no JSON may still quote some, or an address with its query. */
const hideInProse = (text: string) =>
  text
    .replace(/(\/[^\s"'<>?#/]*)[?#][^\s"'<>]*/g, '$1')
    .replace(/\b(Bearer|Basic)\s+[^\s"',]+/gi, `$1 ${HIDDEN}`)
    .replace(/\beyJ[\w-]+\.[\w.-]+/g, HIDDEN)
    .replace(SECRET_IN_PROSE, `$1${HIDDEN}`);

function attempt<Result>(read: () => Result) {
  try {
    return read();
  } catch {
    return '[unreadable]';
  }
}

/** Turns anything into plain data fit for a log: without secrets, of limited size, and never with a throw. */
export function forLog(whole: unknown): unknown {
  let left = LONGEST_REPORT;
  const above: unknown[] = [];

  function copy(value: unknown): unknown {
    left -= 1;
    if (typeof value === 'string') return copyText(value);
    if (typeof value === 'function') return '[function]';
    if (typeof value === 'bigint' || typeof value === 'symbol') return String(value);
    if (typeof value === 'number' && !Number.isFinite(value)) return String(value);
    if (typeof value !== 'object' || value === null) return value;
    if (above.includes(value)) return '[circular]';
    if (above.length === DEEPEST) return '[…]';
    above.push(value);
    const result = attempt(() => copyObject(value));
    above.pop();
    return result;
  }

  function copyText(text: string): string {
    if (/^\s*[{[]/.test(text) && text.length <= LONGEST_JSON) {
      try {
        return JSON.stringify(copy(JSON.parse(text)));
      } catch {
        // no JSON after all
      }
    }
    const isCut = text.length > left;
    const start = isCut ? `${text.slice(0, Math.max(left, 0))}…` : text;
    left -= start.length;
    return hideInProse(start);
  }

  function copyObject(value: object): unknown {
    if (value instanceof Date) return value.toJSON();
    if (ArrayBuffer.isView(value)) return `[${value.byteLength} bytes]`;
    if (value instanceof Map) return copyObject(Object.fromEntries(value));
    if (value instanceof Set) return copyObject([...value]);

    if (Array.isArray(value)) {
      const rows: unknown[] = [];
      for (const row of value) if (left > 0) rows.push(copy(row));
      return rows;
    }
    const record = value as Record<string, unknown>;
    // what an error says is not listed among its keys
    const hidden = 'stack' in value ? ['name', 'message', 'stack', 'cause'] : [];
    const result: Record<string, unknown> = {};
    for (const key of new Set([...hidden, ...Object.keys(value)])) {
      if (left > 0) result[key] = attempt(() => copyField(key, record));
    }
    return result;
  }

  function copyField(name: string, record: Record<string, unknown>): unknown {
    const value = record[name];
    const tellsNothing = value === undefined || value === null || value === '' || typeof value === 'boolean';
    return !tellsNothing && isSecret(name, record) ? HIDDEN : copy(value);
  }

  return copy(whole);
}
