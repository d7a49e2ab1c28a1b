import type { ProfileRequest } from '@/actions/account/save_profile';
import type { UserAnnualInfoCheckRequest, UserFinances, UserProfile } from '@/api/records/user';
import { createEditedAddress } from '@/shared/people/personal_data/address/address_record';
import { createOccupationRecord } from '@/shared/people/personal_data/occupation/occupation_record';
import { getPhoneToSend, isChanged, type ProfileDraft } from './profile_draft';

/**
 * Creates the requests for saving the profile, in the order in which they are sent. The request for a new phone number
 * still lacks the verification codes, which the user enters later.
 */
export function createProfileRequests(
  draft: ProfileDraft,
  user: UserProfile,
  isReview: boolean,
): ProfileRequest[] {
  const { occupation, address } = draft;
  const changes: ProfileRequest[] = [
    { part: 'occupation', body: createOccupationRecord(occupation) },
    { part: 'address', body: createEditedAddress(address) },
    { part: 'phone', body: { phoneNumber: getPhoneToSend(draft), phoneCode: '', mfaCode: '' } },
  ];
  const changed = changes.filter(({ part }) => part !== 'review' && isChanged(part, draft, user));
  return isReview ? [...changed, { part: 'review', body: createReviewRequest(draft, user) }] : changed;
}

/**
 * Creates the request with which the user confirms the profile once a year. The request contains all personal data, but
 * income and assets only if the user has changed them.
 */
const createReviewRequest = (draft: ProfileDraft, user: UserProfile): UserAnnualInfoCheckRequest => ({
  firstName: user.firstName ?? '',
  lastName: user.lastName ?? '',
  phoneNumber: getPhoneToSend(draft),
  dob: user.dob ?? '',
  address: createEditedAddress(draft.address),
  occupation: createOccupationRecord(draft.occupation),
  accountType: user.accountType ?? 'INVESTING_IN_DIGITAL_CURRENCY',
  ...getChangedFinances(draft.finances, user),
});

function getChangedFinances(finances: UserFinances, user: UserProfile): UserFinances {
  const names = ['netAnnualIncomeValue', 'netAssetsValue', 'netFinancialAssetsValue'] as const;
  const changed = names.filter((name) => finances[name] !== user[name]);
  return Object.fromEntries(changed.map((name) => [name, finances[name]]));
}
