import type { TrustedContactRelationship } from '../enums/user';
import type { SentAddress } from './user';

export type TrustedContactRequest = {
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
  relationship: TrustedContactRelationship;
  address: SentAddress;
};

export type UserTrustedContact = TrustedContactRequest & { _id: string };
