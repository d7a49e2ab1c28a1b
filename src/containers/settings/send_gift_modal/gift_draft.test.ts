/*
 * Checks which gift notes are accepted and how a draft is turned into a request.
 */
import { createGiftRequest, isAddressed, NEW_GIFT } from './gift_draft';

const CARD = { event: 'BIRTHDAY', templates: ['cake.png'] };

const createGift = (note: string) => ({
  ...NEW_GIFT,
  email: ' Ann@Example.com\n',
  template: 'cake.png',
  productId: 1,
  amount: '0.50',
  note,
});

test.each([
  ['It’s your day', "It's your day"],
  ['“Hurray” – 30 years…', '"Hurray" - 30 years...'],
  ['«\u00a0Bonne\u202fjournee\u00a0»', '" Bonne journee "'],
])('replaces typographic characters in the gift note "%s"', (note, sent) => {
  const gift = createGift(note);
  expect(isAddressed(gift)).toBe(true);
  expect(createGiftRequest(gift, CARD)).toEqual({
    email: 'ann@example.com',
    note: sent,
    amount: 0.5,
    productId: 1,
    gift: { event: 'BIRTHDAY', img: 'cake.png' },
  });
});

test.each(['Bonne année', 'Love ♥', '~'])(
  'rejects the gift note "%s", because it contains a character that the back end does not accept',
  (note) => {
    // The same draft passes in the test above with other notes, so only the note can cause the
    // rejection.
    expect(isAddressed(createGift(note))).toBe(false);
  },
);
