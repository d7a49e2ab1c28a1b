import type { UserProfile, UserVerifyRequest } from '@/api/records/user';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { RestFailure } from '@/services/rest_failure';
import type { AppStore } from '@/stores/app_store';
import { within } from '@/utils/within';
import { refreshUser } from '../account/refresh_user';

/** Returns true if the back end already has the user's answers for the verification. */
export const hasSentAnswers = (user: UserProfile | null | undefined) =>
  Boolean(user?.verificationTicket?.verificationResults?.length);

/**
 * Result of sending the answers. "lost" means that no response arrived, so the app doesn't know whether the back end
 * has saved the answers.
 */
export type SentAnswers = 'sent' | 'account_exists' | 'vulnerable' | 'lost';

const REASONS: Record<string, SentAnswers> = { USR0008: 'account_exists', USR0006: 'vulnerable' };

const LOOK_UP_MS = 15_000;

/**
 * Sends the verification answers, together with the code that the user has received on the phone. Returns the reason if
 * the back end refuses them for a known reason, or "lost" if the response is lost. Rejects after other failures.
 */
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

/**
 * Loads the user record to find out whether the back end has saved the verification answers. Needed if the response to
 * `sendAnswers` was lost.
 */
export async function lookUpAnswers(appStore: AppStore): Promise<'sent' | 'not_sent' | 'lost'> {
  const user = await within(LOOK_UP_MS, refreshUser(appStore));
  if (!user) return 'lost';
  return hasSentAnswers(user) ? 'sent' : 'not_sent';
}
