import { useCallback, useRef, useState } from 'react';
import { sendCovered } from '@/actions/requests/send_covered';
import {
  type Assessment,
  lookUpAssessment,
  submitAssessment,
} from '@/actions/verification/submit_assessment';
import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import type {
  AppropriatenessAnswer,
  AppropriatenessQuestion,
  AppropriatenessQuestionOption,
} from '@/api/records/questionnaire';
import { useReading } from '@/listeners/use_reading';
import { alert } from '@/platform/alert';
import { readReply, readSome, unreadable } from '@/services/read_list';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { neededText, recordReader } from '@/utils/read_record';
import { withAnswer } from './with_answer';

/** Loads the questions. Rejects an empty list, because the user couldn't continue without questions. */
async function readQuestions(flag: Flag) {
  const reply = await RestApiService.questionnaireApi.appropriatenessQuestionnaireGetTruncatedList();
  const questions = readReply(reply, readQuestion, '_id').filter((question) => question.flag === flag);
  if (!questions.length) throw unreadable('It holds no questions');
  return questions;
}

const readOption = recordReader<AppropriatenessQuestionOption>({ _id: neededText, text: neededText });

const readQuestion = recordReader<AppropriatenessQuestion, '_id' | 'text' | 'options'>({
  _id: neededText,
  text: neededText,
  options: readSome(readOption),
});

/** Loads the questions with this flag, keeps the answers and submits them. */
export function useAssessment(flag: Flag, finish: () => Promise<void>) {
  const appStore = useStores();
  const ask = useCallback(() => readQuestions(flag), [flag]);
  const { data: questions = [], problem, isLoading, reload } = useReading(ask);
  const [answers, setAnswers] = useState<AppropriatenessAnswer[]>([]);
  const [failure, setFailure] = useState<'failed' | 'failed_for_good'>();
  /**
   * True if the last answers may have arrived although their response was lost. The app looks that up before it sends
   * them again.
   */
  const isOutcomeUnknown = useRef(false);

  const showResult = async (assessment: Assessment) => {
    isOutcomeUnknown.current = assessment === 'lost';
    if (assessment === 'passed') await finish();
    else if (assessment === 'open') alert('', i18n.t('verify_identity:assessment_open'));
    else if (assessment === 'lost') alert('', i18n.t('default_errors:exchange_unreachable'));
    else setFailure(assessment);
  };

  const submit = async () => {
    let assessment: Assessment | undefined;
    const isOver = await sendCovered(appStore, async () => {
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
