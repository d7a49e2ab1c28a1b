import { parseLink } from './parse_link';

test.each([
  ['a promotion code', 'https://link.example/x?promoCode=SPRING', { promoCode: 'SPRING' }],
  ['a code before a tag', 'https://link.example/YWZmaS0xMg==?promoCode=SPRING', { promoCode: 'SPRING' }],
  ['a tag', 'https://link.example/invite/YWZmaS0xMg==', { affiliateTag: 'affi-12' }],
  ['a tag without its padding', 'qova://invite/YWZmaS0xMg', { affiliateTag: 'affi-12' }],
  ['an ordinary page', 'https://link.example/help/deposits', {}],
  ['no page', 'https://link.example/', {}],
  ['another query', 'https://link.example/?from=mail', {}],
  ['a broken escape', 'https://link.example/%E0%A4%A', {}],
  ['no address', 'hello', null],
])('%s', (_, link, expected) => {
  expect(parseLink(link)).toEqual(expected);
});
