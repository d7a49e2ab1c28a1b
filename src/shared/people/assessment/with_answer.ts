import type { AppropriatenessAnswer } from '@/api/records/questionnaire';

/** One answer to each question, in the order in which they were first given; a later one takes its place. */
export function withAnswer(
  answers: readonly AppropriatenessAnswer[],
  questionId: string,
  optionId: string,
): AppropriatenessAnswer[] {
  const answer = { questionId, optionId };
  const isAnswered = answers.some((one) => one.questionId === questionId);
  return isAnswered
    ? answers.map((one) => (one.questionId === questionId ? answer : one))
    : [...answers, answer];
}
