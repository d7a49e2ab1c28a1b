import { i18n } from './i18n';
import { lookUp } from './look_up';

const texts = {
  order: {
    title: 'Order',
    hint: '',
    delay: '({{ days }} day(s))',
    book: { price: 'Price ({{ field }})', plan: '{{amount}} {{ symbol}}, {{amount}}' },
  },
};

test.each([
  ['order:title', {}, 'Order'],
  ['order:hint', {}, ''],
  ['order:book.price', { field: 'CAD' }, 'Price (CAD)'],
  ['order:book:price', { field: 'CAD' }, 'Price (CAD)'],
  ['order:book.price', { field: '$& {{amount}}' }, 'Price ($& {{amount}})'],
  ['order:book.price', {}, 'Price ()'],
  ['order:delay', { days: 1 }, '(1 day)'],
  ['order:delay', { days: 21 }, '(21 days)'],
  ['order:book.plan', { amount: 0, symbol: 'ETH' }, '0 ETH, 0'],
])('the text of %p with %p is %p', (key, values, text) => {
  expect(lookUp(texts, key, values)).toBe(text);
});

test.each([
  ['order:book', 'book'],
  ['order:book:size.unit', 'book.size.unit'],
  ['order:title.length', 'title.length'],
  ['order:constructor', 'constructor'],
  ['order:__proto__.toString', '__proto__.toString'],
])('%p has no text and shows %p', (key, shown) => {
  expect(lookUp(texts, key)).toBe(shown);
});

test.each([
  '',
  'Network',
  'order',
  'Please note: ',
  'order: done',
  '12:30',
  'https://qova.example/a.b',
  'constructor:name',
])('%p is no key and shows as it is', (words) => {
  expect(lookUp(texts, words)).toBe(words);
});

test('a key without a text does not compile', () => {
  expect(i18n.t('common:cancel')).toBe('Cancel');
  // @ts-expect-error
  i18n.t('common:no_such_text');
});
