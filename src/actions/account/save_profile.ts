import type {
  SentAddress,
  UserAnnualInfoCheckRequest,
  UserOccupation,
  UserPhoneChangeRequest,
  UserProfile,
} from '@/api/records/user';
import { codeFailureText, failureText, isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { DOUBLE_TAP_MS } from '@/utils/double_tap';
import { alertSoon } from '../tell_failure';
import { sendChange } from './change_user';
import { refreshUser } from './refresh_user';

/** One change of what the exchange knows of a person; the review confirms all of it for another year. */
export type ProfileRequest =
  | { part: 'occupation'; body: UserOccupation }
  | { part: 'address'; body: SentAddress }
  | { part: 'phone'; body: UserPhoneChangeRequest }
  | { part: 'review'; body: UserAnnualInfoCheckRequest };

const { userApi } = RestApiService;

/** Whether the change was made and the person is still there; they have been told when it was not. */
export async function saveProfile(appStore: AppStore, request: ProfileRequest): Promise<boolean> {
  const { accountId } = appStore.userStore;
  try {
    await sendChange(
      appStore,
      () => send(appStore, request),
      (user) => changed(user, request),
    );
    return appStore.isActive(accountId);
  } catch (failure) {
    if (!appStore.isActive(accountId)) return false;
    explain(failure, request);
    // however fast the refusal came, the second half of a double tap must not send once more
    await new Promise((done) => setTimeout(done, DOUBLE_TAP_MS));
    return false;
  }
}

function send(appStore: AppStore, { part, body }: ProfileRequest) {
  switch (part) {
    case 'occupation':
      return userApi.userUpdateOccupation(body);
    case 'address':
      return userApi.userUpdateAddress(body);
    case 'phone':
      return changePhone(appStore, body);
    case 'review':
      return userApi.userAnnualInfoCheck(body);
  }
}

/** The codes work once: when the reply got lost, the record tells whether the number was changed. */
async function changePhone(appStore: AppStore, body: UserPhoneChangeRequest) {
  try {
    await userApi.userPhoneChange(body);
  } catch (failure) {
    const user = isReplyLost(failure) ? await refreshUser(appStore) : undefined;
    if (user?.phoneNumber !== body.phoneNumber) throw failure;
  }
}

function changed({ occupation }: UserProfile, { part, body }: ProfileRequest): Partial<UserProfile> {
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

const explain = (failure: unknown, { part }: ProfileRequest) =>
  alertSoon(part === 'phone' ? codeFailureText(failure) : failureText(failure));
