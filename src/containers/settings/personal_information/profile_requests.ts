import type { ProfileRequest } from '@/actions/account/save_profile';
import type { UserAnnualInfoCheckRequest, UserFinances, UserProfile } from '@/api/records/user';
import { editedAddressOf } from '@/shared/people/personal_data/address/address_record';
import { occupationRecordOf } from '@/shared/people/personal_data/occupation/occupation_record';
import { isChanged, type ProfileDraft, sentPhoneOf } from './profile_draft';

/** What one press of the button sends, in its order. The codes that prove a phone are filled in once they are typed. */
export function requestsOf(draft: ProfileDraft, user: UserProfile, isReview: boolean): ProfileRequest[] {
  const { occupation, address } = draft;
  const changes: ProfileRequest[] = [
    { part: 'occupation', body: occupationRecordOf(occupation) },
    { part: 'address', body: editedAddressOf(address) },
    { part: 'phone', body: { phoneNumber: sentPhoneOf(draft), phoneCode: '', mfaCode: '' } },
  ];
  const changed = changes.filter(({ part }) => part !== 'review' && isChanged(part, draft, user));
  return isReview ? [...changed, { part: 'review', body: reviewOf(draft, user) }] : changed;
}

/** Everything that is confirmed for another year; of the ranges only what the person has chosen anew. */
const reviewOf = (draft: ProfileDraft, user: UserProfile): UserAnnualInfoCheckRequest => ({
  firstName: user.firstName ?? '',
  lastName: user.lastName ?? '',
  phoneNumber: sentPhoneOf(draft),
  dob: user.dob ?? '',
  address: editedAddressOf(draft.address),
  occupation: occupationRecordOf(draft.occupation),
  accountType: user.accountType ?? 'INVESTING_IN_DIGITAL_CURRENCY',
  ...changedFinances(draft.finances, user),
});

function changedFinances(finances: UserFinances, user: UserProfile): UserFinances {
  const names = ['netAnnualIncomeValue', 'netAssetsValue', 'netFinancialAssetsValue'] as const;
  const changed = names.filter((name) => finances[name] !== user[name]);
  return Object.fromEntries(changed.map((name) => [name, finances[name]]));
}
