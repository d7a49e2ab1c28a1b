import type { CryptoAddress } from '@/api/records/address_book';
import { number, recordParser, requiredText, text, textOrEmpty } from '@/utils/parse_record';
import { parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

type Contact = Omit<CryptoAddress, 'productId'> & { productId?: number };

const parseContact = recordParser<
  Contact,
  '_id' | 'name' | 'productId' | 'accountProviderId' | 'address' | 'tag'
>({
  _id: requiredText,
  name: text,
  productId: number,
  accountProviderId: number,
  address: textOrEmpty,
  tag: text,
});

/**
 * Fetches the user's saved crypto addresses. Leaves out addresses without a product, because nothing can be sent to
 * them.
 */
export const fetchAddressBook = async (): Promise<CryptoAddress[]> =>
  parseReply(await RestApiService.cryptoAddressesApi.cryptoAddressesGet(), parseContact, '_id').filter(
    (contact): contact is CryptoAddress => contact.productId !== undefined,
  );
