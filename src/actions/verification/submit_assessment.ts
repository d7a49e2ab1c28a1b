import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import type { AppropriatenessAnswer } from '@/api/records/questionnaire';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';

const { questionnaireApi } = RestApiService;

/**
 * `failed` can be tried once more, `failed_for_good` only after some days. Without an answer the assessment is `open`
 * where it still counts as due, though the answers may have arrived, and `lost` where even that is unknown.
 */
export type Assessment = 'passed' | 'failed' | 'failed_for_good' | 'open' | 'lost';

/** Where the user record says how the assessment stands. */
const STATUS = {
  APPROPRIATENESS: 'appropriatenessQuestionnaireStatus',
  STAKING: 'stakingQuestionnaireStatus',
} as const;

/** What stands there before anything was taken. Without a status nobody asks for the staking assessment. */
const NOT_TAKEN = { APPROPRIATENESS: undefined, STAKING: null } as const;

/** Who is verified already takes the assessment of the yearly review. */
function send({ userStore }: AppStore, flag: Flag, answers: AppropriatenessAnswer[]) {
  if (flag === 'STAKING') return questionnaireApi.appropriatenessQuestionnaireSubmitFlag(flag, { answers });
  return userStore.userData?.verificationTicket?.status === 'VERIFIED'
    ? questionnaireApi.appropriatenessQuestionnaireSubmitAnnual({ answers })
    : questionnaireApi.appropriatenessQuestionnaireSubmitInitial({ answers });
}

/** Rejects when the back end refused to judge. */
export async function submitAssessment(
  appStore: AppStore,
  flag: Flag,
  answers: AppropriatenessAnswer[],
): Promise<Assessment> {
  try {
    const result = await send(appStore, flag, answers);
    if (result?.data.status !== 'FAILED') return 'passed';
    return result.data.isFinal ? 'failed_for_good' : 'failed';
  } catch (failure) {
    if (isReplyLost(failure)) return lookUpAssessment(appStore, flag);
    throw failure;
  }
}

export async function lookUpAssessment(appStore: AppStore, flag: Flag): Promise<Assessment> {
  const user = await refreshUser(appStore);
  if (!user) return 'lost';
  const status = user[STATUS[flag]];
  if (status === 'PENDING' || status === NOT_TAKEN[flag]) return 'open';
  return status === 'FAILED' ? 'failed_for_good' : 'passed';
}
