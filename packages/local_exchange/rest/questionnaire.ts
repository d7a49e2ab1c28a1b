/*
 * Serves the questions of two assessments and grades the submitted answers. The submit operations
 * differ only in the flag they pass to one grading function, which writes the result to the
 * caller's profile. Failed attempts are counted per user and per flag, so failing the staking
 * questions doesn't use up an attempt at the trading ones.
 */
import type {
  AppropriatenessQuestion,
  AppropriatenessQuestionnaireResult,
  AppropriatenessQuestionnaireSubmission,
} from '@/api/records/questionnaire';
import { getRecords } from '../records';
import type { RestArea, RestCall } from '../types';
import { getCaller } from './caller';
import { refuse } from './refuse';

type Flag = AppropriatenessQuestion['flag'];

/**
 * Questions of the trading and the staking assessment. The last answer to each question is wrong, and all others are
 * accepted.
 */
const QUESTIONS: [flag: Flag, text: string, answers: string[]][] = [
  [
    'APPROPRIATENESS',
    'How long have you dealt with crypto-assets?',
    ['More than two years', 'Less than two years', 'Never: and I do not know what they are'],
  ],
  [
    'APPROPRIATENESS',
    'What can happen to the value of a crypto-asset?',
    ['It can fall to nothing', 'It moves: by a few percent at most', 'It can only rise'],
  ],
  [
    'APPROPRIATENESS',
    'How much of your savings would you put in?',
    ['What I can afford to lose', 'About half', 'All of it: and I would borrow more'],
  ],
  [
    'STAKING',
    'Can you sell assets while they are staked?',
    ['Not before they have been released', 'Only with some plans', 'Yes, at any time'],
  ],
  [
    'STAKING',
    'Are staking rewards guaranteed?',
    ['No, they change and can stop', 'Only the yearly yield is', 'Yes, like interest at a bank'],
  ],
];

/**
 * The ids are derived from positions, starting at 1: the third answer to the second question is
 * `option-2-3`. Moving a question or an answer changes its id.
 */
const ALL: AppropriatenessQuestion[] = QUESTIONS.map(([flag, text, answers], i) => ({
  _id: `question-${i + 1}`,
  flag,
  text,
  options: answers.map((answer, j) => ({ _id: `option-${i + 1}-${j + 1}`, text: answer })),
}));

/**
 * REST operations for the assessments before trading and staking. Two or more wrong answers fail an assessment. After
 * the second failed attempt, the user can't try again.
 */
export const questionnaire: RestArea = {
  appropriatenessQuestionnaireGetTruncatedList: () => ALL,

  appropriatenessQuestionnaireSubmitInitial: (call) => assess(call, 'APPROPRIATENESS'),
  appropriatenessQuestionnaireSubmitAnnual: (call) => assess(call, 'APPROPRIATENESS'),

  // Any flag other than `STAKING` is graded as the trading assessment.
  appropriatenessQuestionnaireSubmitFlag: (call) =>
    assess(call, call.path.flag === 'STAKING' ? 'STAKING' : 'APPROPRIATENESS'),
};

function assess(call: RestCall, flag: Flag): AppropriatenessQuestionnaireResult {
  const { answers = [] }: AppropriatenessQuestionnaireSubmission = call.body;
  const questions = ALL.filter((question) => question.flag === flag);
  // The chosen options are in the order of `questions`, whatever order the client sent, because
  // the grading below compares them by index.
  const chosen = questions.map(({ _id }) => answers.find(({ questionId }) => questionId === _id)?.optionId);
  // An incomplete submission is refused before grading, so it doesn't count as a failed attempt.
  if (chosen.includes(undefined)) refuse('Answer every question.');

  const { profile, userId } = getCaller(call);
  const key = flag === 'STAKING' ? 'stakingQuestionnaireStatus' : 'appropriatenessQuestionnaireStatus';
  // This counts the questions answered with their last option. One wrong answer still passes: two
  // of three right are enough for trading, and one of two for staking.
  if (questions.filter(({ options }, i) => options?.at(-1)?._id === chosen[i]).length < 2) {
    profile[key] = 'COMPLETED';
    return { status: 'COMPLETED' };
  }
  const failures = getRecords(call.world, `failed assessments of ${userId}`, () => ({
    STAKING: 0,
    APPROPRIATENESS: 0,
  }));
  // The first failure raises the count to 1, which isn't final. The second raises it to 2, and
  // only then does the profile change to `FAILED`.
  const isFinal = ++failures[flag] > 1;
  if (isFinal) profile[key] = 'FAILED';
  return { status: 'FAILED', isFinal };
}
