/*
 * Runs parseLink over a table of links and compares each result with the exact object, or null,
 * that it must give.
 */
import { parseLink } from './parse_link';

// A promotion code wins even if the path ends in a tag that would decode. `deposits` consists of
// Base64 letters only, so it is the check of the decoded text that rejects it.
test.each([
  ['a promotion code', 'https://link.example/x?promoCode=SPRING', { promoCode: 'SPRING' }],
  [
    'a promotion code rather than an affiliate tag',
    'https://link.example/YWZmaS0xMg==?promoCode=SPRING',
    { promoCode: 'SPRING' },
  ],
  ['an affiliate tag', 'https://link.example/invite/YWZmaS0xMg==', { affiliateTag: 'affi-12' }],
  ['an affiliate tag without padding', 'qova://invite/YWZmaS0xMg', { affiliateTag: 'affi-12' }],
  ['nothing for an ordinary page', 'https://link.example/help/deposits', {}],
  ['nothing for a link without a path', 'https://link.example/', {}],
  ['nothing for an unknown query', 'https://link.example/?from=mail', {}],
  ['nothing for an invalid escape sequence', 'https://link.example/%E0%A4%A', {}],
  ['null for an invalid URL', 'hello', null],
])('parses an invitation link and returns %s', (_, link, expected) => {
  expect(parseLink(link)).toEqual(expected);
});
