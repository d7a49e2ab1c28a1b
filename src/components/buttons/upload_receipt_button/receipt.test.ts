import { formatFileSize, getReceiptFields } from './receipt';

test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [1024, '1 kb'],
  [1536, '1.5 kb'],
  [12 * 1024 * 1024 - 1, '12 mb'],
])('formats %d bytes as %s', (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text);
});

test('returns an empty data URL for a photo without data', () => {
  const picture = { path: 'file:///tmp/receipt.jpg', type: 'image/jpeg', base64: 'AAEC', size: 3 };
  expect(getReceiptFields(picture)).toEqual([picture.path, 'data:image/jpeg;base64,AAEC', 'receipt.jpg']);
  expect(getReceiptFields({ ...picture, base64: '' })[1]).toBe('');
});
