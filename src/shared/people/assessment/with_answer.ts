import type { AppropriatenessAnswer } from '@/api/records/questionnaire';

/** Adds an answer, or replaces the earlier answer to the same question. The order of the answers stays the same. */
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
