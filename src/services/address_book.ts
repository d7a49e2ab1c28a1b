import type { CryptoAddress } from '@/api/records/address_book';
import { neededText, number, recordReader, text, textOrEmpty } from '@/utils/read_record';
import { readReply } from './read_list';
import { RestApiService } from './rest_api_service';

type Contact = Omit<CryptoAddress, 'productId'> & { productId?: number };

const readContact = recordReader<
  Contact,
  '_id' | 'name' | 'productId' | 'accountProviderId' | 'address' | 'tag'
>({
  _id: neededText,
  name: text,
  productId: number,
  accountProviderId: number,
  address: textOrEmpty,
  tag: text,
});

/** Fetches the user's contacts. Those without a product are left out, because nothing can be sent to them. */
export const readAddressBook = async (): Promise<CryptoAddress[]> =>
  readReply(await RestApiService.cryptoAddressesApi.cryptoAddressesGet(), readContact, '_id').filter(
    (contact): contact is CryptoAddress => contact.productId !== undefined,
  );
