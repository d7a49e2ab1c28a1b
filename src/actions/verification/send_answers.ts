import type { UserProfile, UserVerifyRequest } from '@/api/records/user';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService, type RestFailure } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { within } from '@/utils/within';
import { refreshUser } from '../account/refresh_user';

/** The back end has the answers of a verification: nobody is asked for them again. */
export const hasSentAnswers = (user: UserProfile | null | undefined) =>
  Boolean(user?.verificationTicket?.verificationResults?.length);

/** `lost`: there was no answer, and nobody can tell yet whether they have arrived. */
export type SentAnswers = 'sent' | 'account_exists' | 'vulnerable' | 'lost';

const REASONS: Record<string, SentAnswers> = { USR0008: 'account_exists', USR0006: 'vulnerable' };

const LOOK_UP_MS = 15_000;

/** Sends all answers at once, proved by the phone's code. Rejects with any other refusal. */
export async function sendAnswers(request: UserVerifyRequest): Promise<SentAnswers> {
  try {
    await RestApiService.userApi.userVerify(request);
    return 'sent';
  } catch (failure) {
    if (isReplyLost(failure)) return 'lost';
    const reason = REASONS[(failure as RestFailure).data?.errorCode ?? ''];
    if (!reason) throw failure;
    return reason;
  }
}

/** What has become of answers without a reply, by the user record. */
export async function lookUpAnswers(appStore: AppStore): Promise<'sent' | 'not_sent' | 'lost'> {
  const user = await within(LOOK_UP_MS, refreshUser(appStore));
  if (!user) return 'lost';
  return hasSentAnswers(user) ? 'sent' : 'not_sent';
}
