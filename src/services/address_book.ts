import type { CryptoAddress } from '@/api/records/address_book';
import { needed, neededText, number, recordReader, text, textOrEmpty } from '@/utils/read_record';
import { readReply } from './read_list';
import { RestApiService } from './rest_api_service';

const readContact = recordReader<
  CryptoAddress,
  '_id' | 'name' | 'productId' | 'accountProviderId' | 'address' | 'tag'
>({
  _id: neededText,
  name: text,
  productId: needed(number),
  accountProviderId: number,
  address: textOrEmpty,
  tag: text,
});

/** All contacts of the person. */
export const readAddressBook = async (): Promise<CryptoAddress[]> =>
  readReply(await RestApiService.cryptoAddressesApi.cryptoAddressesGet(), readContact, '_id');
