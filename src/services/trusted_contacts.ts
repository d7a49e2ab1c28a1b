import type { UserTrustedContact } from '@/api/records/trusted_contacts';
import { recordParser, requiredText, textOrEmpty } from '@/utils/parse_record';
import { parseReply } from './parse_list';
import { RestApiService } from './rest_api_service';

const parseContact = recordParser<UserTrustedContact, '_id' | 'firstName' | 'lastName' | 'email'>({
  _id: requiredText,
  firstName: textOrEmpty,
  lastName: textOrEmpty,
  email: textOrEmpty,
});

/** Fetches the people whom the exchange may contact about the user. */
export const fetchTrustedContacts = async (): Promise<UserTrustedContact[]> =>
  parseReply(await RestApiService.trustedContactsApi.getUserTrustedContacts(), parseContact, '_id');
