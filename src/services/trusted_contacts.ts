import type { TrustedContact } from '@/api/records/trusted_contacts';
import { neededText, recordReader, textOrEmpty } from '@/utils/read_record';
import { readReply } from './read_list';
import { RestApiService } from './rest_api_service';

const readContact = recordReader<TrustedContact, '_id' | 'firstName' | 'lastName' | 'email'>({
  _id: neededText,
  firstName: textOrEmpty,
  lastName: textOrEmpty,
  email: textOrEmpty,
});

/** Whom the exchange may ask about the person. */
export const readTrustedContacts = async (): Promise<TrustedContact[]> =>
  readReply(await RestApiService.trustedContactsApi.getUserTrustedContacts(), readContact, '_id');
