import { verified } from 'local_exchange/seed/profiles';
import { createEditedAddress } from './address_record';

test('keeps unknown fields of the stored address when the user edits the address', () => {
  const stored = { ...verified.address, district: 'Downtown' };
  // The back end must receive neither `address`, which is the text from the address search, nor `unverified`, which
  // only the back end itself can set.
  const draft = { ...stored, unit: '5', address: '120 Queen St W, Toronto', unverified: true };
  expect(createEditedAddress(draft)).toEqual({
    ...stored,
    unit: '5',
    residentialAddress: '5, 120, Queen Street West, Toronto, ON, M5H 2N2, Canada',
  });
});
