import type {
  SentAddress,
  UserAnnualInfoCheckRequest,
  UserOccupation,
  UserPhoneChangeRequest,
  UserProfile,
} from '@/api/records/user';
import { alert } from '@/platform/alert';
import { codeFailureText, failureText } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { i18n } from '@/translations';
import { contains } from '@/utils/contains';
import { withLoader } from '../requests/with_loader';
import { saveUserChange } from './save_user_change';

/**
 * One change to the user's profile. `part` names the changed section. If it is "review", the user confirms the whole
 * profile for another year.
 */
export type ProfileRequest =
  | { part: 'occupation'; body: UserOccupation }
  | { part: 'address'; body: SentAddress }
  | { part: 'phone'; body: UserPhoneChangeRequest }
  | { part: 'review'; body: UserAnnualInfoCheckRequest };

const { userApi } = RestApiService;

/**
 * Saves one part of the profile. Returns false and shows the reason if that fails. Also returns false if the user has
 * signed out.
 */
export async function saveProfile(appStore: AppStore, request: ProfileRequest): Promise<boolean> {
  const { accountId, userData } = appStore.userStore;
  const change = {
    send: () => send(request),
    getChanges: (user: UserProfile) => getRecordChanges(user, request),
    isSaved: (user: UserProfile) => isSaved(user, request, userData),
  };
  try {
    await withLoader(appStore, () => saveUserChange(appStore, change));
    return appStore.isActive(accountId);
  } catch (failure) {
    if (!appStore.isActive(accountId)) return false;
    showFailure(failure, request);
    return false;
  }
}

function send({ part, body }: ProfileRequest) {
  switch (part) {
    case 'occupation':
      return userApi.userUpdateOccupation(body);
    case 'address':
      return userApi.userUpdateAddress(body);
    case 'phone':
      return userApi.userPhoneChange(body);
    case 'review':
      return userApi.userAnnualInfoCheck(body);
  }
}

function getRecordChanges({ occupation }: UserProfile, { part, body }: ProfileRequest): Partial<UserProfile> {
  switch (part) {
    case 'occupation':
      return { occupation: { ...occupation, ...body } };
    case 'address':
      return { address: body };
    case 'phone':
      return { phoneNumber: body.phoneNumber, lastPhoneChangeDate: new Date().toISOString() };
    case 'review':
      return body;
  }
}

/** Used after a lost reply. Returns true if the reloaded user record shows that the change was saved. */
function isSaved(user: UserProfile, { part, body }: ProfileRequest, before: UserProfile | null): boolean {
  switch (part) {
    case 'phone':
      return user.phoneNumber === body.phoneNumber;
    case 'review':
      // If the user confirms the profile without changes, the back end updates only the date of the last confirmation.
      return user.userInfoCheckedAt !== before?.userInfoCheckedAt;
    default:
      return contains(user[part], body);
  }
}

const showFailure = (failure: unknown, { part }: ProfileRequest) =>
  alert('', i18n.t(part === 'phone' ? codeFailureText(failure) : failureText(failure)));
