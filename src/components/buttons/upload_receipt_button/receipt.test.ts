import { receiptOf, sizeText } from './receipt';

test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [1024, '1 kb'],
  [1536, '1.5 kb'],
  [12 * 1024 * 1024 - 1, '12 mb'],
])('%d bytes read as %s', (bytes, text) => {
  expect(sizeText(bytes)).toBe(text);
});

test('a picture without data has no data URL', () => {
  const picture = { path: 'file:///tmp/receipt.jpg', type: 'image/jpeg', base64: 'AAEC', size: 3 };
  expect(receiptOf(picture)).toEqual([picture.path, 'data:image/jpeg;base64,AAEC', 'receipt.jpg']);
  expect(receiptOf({ ...picture, base64: '' })[1]).toBe('');
});
