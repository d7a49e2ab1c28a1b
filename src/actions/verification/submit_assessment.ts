import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import type { AppropriatenessAnswer } from '@/api/records/questionnaire';
import { isReplyLost } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import type { AppStore } from '@/stores/app_store';
import { refreshUser } from '../account/refresh_user';

const { questionnaireApi } = RestApiService;

/**
 * Result of an assessment:
 * - `failed`: the user can retry once.
 * - `failed_for_good`: no retry is left. The user can take the assessment again after some days.
 * - `open`: the user still has to take the assessment.
 * - `lost`: the result is unknown.
 */
export type AssessmentResult = 'passed' | 'failed' | 'failed_for_good' | 'open' | 'lost';

/** Fields of the user record that hold the status of each assessment. */
const STATUS = {
  APPROPRIATENESS: 'appropriatenessQuestionnaireStatus',
  STAKING: 'stakingQuestionnaireStatus',
} as const;

/**
 * Status of an assessment that the user still has to take. A staking status of undefined means that the user needs no
 * staking assessment.
 */
const NOT_TAKEN = { APPROPRIATENESS: undefined, STAKING: null } as const;

/**
 * Sends the answers of an assessment. The back end has separate requests for the staking assessment, for the yearly
 * review of verified users, and for the first assessment of new users.
 */
function send({ userStore }: AppStore, flag: Flag, answers: AppropriatenessAnswer[]) {
  if (flag === 'STAKING') return questionnaireApi.appropriatenessQuestionnaireSubmitFlag(flag, { answers });
  return userStore.userData?.verificationTicket?.status === 'VERIFIED'
    ? questionnaireApi.appropriatenessQuestionnaireSubmitAnnual({ answers })
    : questionnaireApi.appropriatenessQuestionnaireSubmitInitial({ answers });
}

/** Submits the user's answers to an assessment and returns its result. Rejects if the back end refuses the answers. */
export async function submitAssessment(
  appStore: AppStore,
  flag: Flag,
  answers: AppropriatenessAnswer[],
): Promise<AssessmentResult> {
  try {
    const result = await send(appStore, flag, answers);
    if (result?.data.status !== 'FAILED') return 'passed';
    return result.data.isFinal ? 'failed_for_good' : 'failed';
  } catch (failure) {
    if (isReplyLost(failure)) return lookUpAssessment(appStore, flag);
    throw failure;
  }
}

export async function lookUpAssessment(appStore: AppStore, flag: Flag): Promise<AssessmentResult> {
  const user = await refreshUser(appStore);
  if (!user) return 'lost';
  const status = user[STATUS[flag]];
  if (status === 'PENDING' || status === NOT_TAKEN[flag]) return 'open';
  return status === 'FAILED' ? 'failed_for_good' : 'passed';
}
