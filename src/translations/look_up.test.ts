/*
 * Checks how lookUp finds a text, fills in its values and falls back when there is no text, using
 * a small dictionary of its own so that changes to the app's wording can't break these cases. The
 * last test goes through i18n instead, to cover the real texts and the type of their keys.
 */
import { i18n } from './i18n';
import { lookUp } from './look_up';

/**
 * The empty `hint` and the nested `book` are here for the edge cases: an empty string is still a
 * text, and a group is not.
 */
const texts = {
  order: {
    title: 'Order',
    hint: '',
    book: { price: 'Price ({{ field }})', plan: '{{amount}} {{ symbol}}, {{amount}}' },
  },
};

// Colons and dots after the namespace lead to the same entry. The value "$& {{amount}}" must come
// out as it went in: lookUp replaces through a function, so "$&" has no special meaning, and in a
// single pass, so inserted braces aren't filled again. An absent value becomes an empty string,
// but 0 is kept and printed as "0".
test.each([
  ['order:title', {}, 'Order'],
  ['order:hint', {}, ''],
  ['order:book.price', { field: 'CAD' }, 'Price (CAD)'],
  ['order:book:price', { field: 'CAD' }, 'Price (CAD)'],
  ['order:book.price', { field: '$& {{amount}}' }, 'Price ($& {{amount}})'],
  ['order:book.price', {}, 'Price ()'],
  ['order:book.plan', { amount: 0, symbol: 'ETH' }, '0 ETH, 0'],
])('looks up the key %p with the values %p and returns %p', (key, values, text) => {
  expect(lookUp(texts, key, values)).toBe(text);
});

// These keys have a known namespace but don't end at a string. `book` is a group, and
// `title.length` tries to go on below a string. `constructor` and `__proto__` are inherited, not
// own properties, so they must not be found. The second colon in "order:book:size.unit" comes back
// as a dot.
test.each([
  ['order:book', 'book'],
  ['order:book:size.unit', 'book.size.unit'],
  ['order:title.length', 'title.length'],
  ['order:constructor', 'constructor'],
  ['order:__proto__.toString', '__proto__.toString'],
])('returns an unknown key without its first part: %p becomes %p', (key, shown) => {
  expect(lookUp(texts, key)).toBe(shown);
});

// Each of these fails one condition for being a key: no colon ("Network", "order"), a space
// ("order: done", even though `order` is a namespace), or a first part that is no namespace
// ("12:30"). "constructor:name" shows that inherited names don't count as namespaces either.
// Ready-made words can therefore be passed where a key is expected.
test.each([
  '',
  'Network',
  'order',
  'Please note: ',
  'order: done',
  '12:30',
  'https://qova.example/a.b',
  'constructor:name',
])("returns %p unchanged, because it isn't a key", (words) => {
  expect(lookUp(texts, words)).toBe(words);
});

// The second half is checked by the compiler and not by an assertion: the directive turns into a
// type error itself as soon as the unknown key below it is accepted, for example if AnyText were
// widened to string. At run time that call just returns "no_such_text".
test('reports unknown text keys as type errors', () => {
  expect(i18n.t('common:cancel')).toBe('Cancel');
  // @ts-expect-error
  i18n.t('common:no_such_text');
});
