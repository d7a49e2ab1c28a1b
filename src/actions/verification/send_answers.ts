import type { UserProfile, UserVerifyRequest } from '@/api/records/user';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService, type RestFailure } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';

/** The back end has the answers of a verification: nobody is asked for them again. */
export const hasSentAnswers = (user: UserProfile | null | undefined) =>
  Boolean(user?.verificationTicket?.verificationResults?.length);

/** `lost`: there was no answer, and nobody can tell yet whether they have arrived. */
export type SentAnswers = 'sent' | 'account_exists' | 'vulnerable' | 'refused' | 'not_sent' | 'lost';

const REASONS: Record<string, SentAnswers> = { USR0008: 'account_exists', USR0006: 'vulnerable' };

/** Sends all answers at once, proved by the phone's code. Without a reply the user record tells what became of them. */
export async function sendAnswers(appStore: AppStore, request: UserVerifyRequest): Promise<SentAnswers> {
  try {
    await RestApiService.userApi.userVerify(request);
    return 'sent';
  } catch (failure) {
    if (isReplyLost(failure)) return lookUpAnswers(appStore);
    return REASONS[(failure as RestFailure).data?.errorCode ?? ''] ?? 'refused';
  }
}

export async function lookUpAnswers(appStore: AppStore): Promise<'sent' | 'not_sent' | 'lost'> {
  const user = await refreshUser(appStore);
  if (!user) return 'lost';
  return hasSentAnswers(user) ? 'sent' : 'not_sent';
}
