import { useRef, useState } from 'react';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import {
  type AssessmentResult,
  lookUpAssessment,
  submitAssessment,
} from '@/actions/verification/submit_assessment';
import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import type {
  AppropriatenessAnswer,
  AppropriatenessQuestion,
  AppropriatenessQuestionOption,
} from '@/api/records/questionnaire';
import { useAccountData } from '@/listeners/use_account_data';
import { alert } from '@/platform/alert';
import { parseNonEmptyList, parseReply } from '@/services/parse_list';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { recordParser, requiredText } from '@/utils/parse_record';
import { withAnswer } from './with_answer';

/** Loads the questions. Rejects an empty list, because the user couldn't continue without questions. */
async function fetchQuestions(_accountId: number, flag: Flag) {
  const reply = await RestApiService.questionnaireApi.appropriatenessQuestionnaireGetTruncatedList();
  const questions = parseReply(reply, parseQuestion, '_id').filter((question) => question.flag === flag);
  if (!questions.length) throw new TypeError('It holds no questions');
  return questions;
}

const parseOption = recordParser<AppropriatenessQuestionOption>({ _id: requiredText, text: requiredText });

const parseQuestion = recordParser<AppropriatenessQuestion, '_id' | 'text' | 'options'>({
  _id: requiredText,
  text: requiredText,
  options: parseNonEmptyList(parseOption),
});

/**
 * Loads the questions of one assessment, stores the user's answers and submits them. `flag` is the type of the
 * assessment, such as `STAKING`.
 */
export function useAssessment(flag: Flag, finish: () => Promise<void>) {
  const appStore = useStores();
  const { data: questions = [], problem, isLoading, reload } = useAccountData(fetchQuestions, flag);
  const [answers, setAnswers] = useState<AppropriatenessAnswer[]>([]);
  const [failure, setFailure] = useState<'failed' | 'failed_for_good'>();
  /**
   * True if the response to the submitted answers was lost. The back end may have received the answers, so the app
   * looks up the result before it sends them again.
   */
  const isOutcomeUnknown = useRef(false);

  const showResult = async (assessment: AssessmentResult) => {
    isOutcomeUnknown.current = assessment === 'lost';
    if (assessment === 'passed') await finish();
    else if (assessment === 'open') alert('', i18n.t('verify_identity:assessment_open'));
    else if (assessment === 'lost') alert('', i18n.t('default_errors:exchange_unreachable'));
    else setFailure(assessment);
  };

  const submit = async () => {
    let assessment: AssessmentResult | undefined;
    const isOver = await sendWithLoader(appStore, async () => {
      assessment = await (isOutcomeUnknown.current
        ? lookUpAssessment(appStore, flag)
        : submitAssessment(appStore, flag, answers));
    });
    if (isOver && assessment) await showResult(assessment);
  };

  const closeReview = async () => {
    const isOver = failure === 'failed_for_good';
    setFailure(undefined);
    if (isOver) await finish();
  };

  return {
    questions,
    problem,
    isLoading,
    reload,
    answers,
    answer: (questionId: string, optionId: string) =>
      setAnswers((before) => withAnswer(before, questionId, optionId)),
    submit,
    failure,
    closeReview,
  };
}
