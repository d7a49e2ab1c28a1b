import { verified } from 'local_exchange/seed/profiles';
import { editedAddressOf } from './address_record';

test('sends an edited address with its unknown fields, but without those of the search and the back end', () => {
  const stored = { ...verified.address, district: 'Downtown' };
  const draft = { ...stored, unit: '5', address: '120 Queen St W, Toronto', unverified: true };
  expect(editedAddressOf(draft)).toEqual({
    ...stored,
    unit: '5',
    residentialAddress: '5, 120, Queen Street West, Toronto, ON, M5H 2N2, Canada',
  });
});
