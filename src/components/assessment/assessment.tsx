import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import type { TextKey } from '@/translations';
import { BaseButton } from '../buttons/base_button';
import { QuestionnaireItem } from '../list_items/questionnaire_item/questionnaire_item';
import { ReadingNotice } from '../reading_notice/reading_notice';
import { AssessmentReview } from './assessment_review';
import { useAssessment } from './use_assessment';

type Props = {
  flag: Flag;
  /** Where to go once it is over, passed or failed for good: until it settles, nothing can be pressed. */
  finish: () => Promise<void>;
  /** What is said after a failure: of one that can be tried again at once, and of the last. */
  review: { title: TextKey; failed: ReactNode; failedForGood: ReactNode };
};

/** Questions whose answers the back end judges; for light grounds. */
export const Assessment = observer(function Assessment({ flag, finish, review }: Props) {
  const { questions, answers, answer, submit, failure, closeReview, ...reading } = useAssessment(
    flag,
    finish,
  );
  const optionOf = (id: string) => answers.find(({ questionId }) => questionId === id)?.optionId ?? '';
  const isFinal = failure === 'failed_for_good';
  return (
    <>
      {reading.problem || reading.isLoading ? <ReadingNotice {...reading} /> : null}
      {questions.map((question, index) => (
        <QuestionnaireItem
          key={question._id}
          {...question}
          index={index}
          activeOptionId={optionOf(question._id)}
          onPress={answer}
        />
      ))}
      {questions.length ? (
        <BaseButton
          gradient
          text="common:continue"
          disabled={answers.length !== questions.length}
          onPress={submit}
        />
      ) : null}
      <AssessmentReview
        isVisible={failure !== undefined}
        title={review.title}
        isFinal={isFinal}
        onPress={closeReview}
        onHide={closeReview}
      >
        {isFinal ? review.failedForGood : review.failed}
      </AssessmentReview>
    </>
  );
});
