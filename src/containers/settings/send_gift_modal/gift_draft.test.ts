import { createGiftRequest, isAddressed, NEW_GIFT } from './gift_draft';

const CARD = { event: 'BIRTHDAY', templates: ['cake.png'] };

test.each([
  ['It’s your day', "It's your day"],
  ['“Hurray” – 30 years…', '"Hurray" - 30 years...'],
  ['«\u00a0Bonne\u202fjournee\u00a0»', '" Bonne journee "'],
  ['Bonne année', undefined],
  ['Love ♥', undefined],
  ['~', undefined],
])(
  'converts the gift note "%s" to plain characters, or rejects the note if that is impossible',
  (note, sent) => {
    const gift = {
      ...NEW_GIFT,
      email: ' Ann@Example.com\n',
      template: 'cake.png',
      productId: 1,
      amount: '0.50',
      note,
    };
    expect(isAddressed(gift)).toBe(sent !== undefined);
    if (sent !== undefined)
      expect(createGiftRequest(gift, CARD)).toEqual({
        email: 'ann@example.com',
        note: sent,
        amount: 0.5,
        productId: 1,
        gift: { event: 'BIRTHDAY', img: 'cake.png' },
      });
  },
);
