import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import { BaseButton } from '@/components/buttons/base_button';
import { QuestionnaireItem } from '@/components/list_items/questionnaire_item/questionnaire_item';
import type { ReviewProps } from '@/components/modals/questionnaire_review/assessment_review';
import { ReadingNotice } from '@/components/reading_notice/reading_notice';
import { useAssessment } from './use_assessment';

type Props = {
  flag: Flag;
  /** Where to go once it is over, passed or failed for good: until it settles, nothing can be pressed. */
  finish: () => Promise<void>;
  /** What is said after a failure. */
  Review: ComponentType<ReviewProps>;
};

/** Questions whose answers the back end judges; for light grounds. */
export const Assessment = observer(function Assessment({ flag, finish, Review }: Props) {
  const { questions, answers, answer, submit, failure, closeReview, ...reading } = useAssessment(
    flag,
    finish,
  );
  const optionOf = (id: string) => answers.find(({ questionId }) => questionId === id)?.optionId ?? '';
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
      <Review
        isVisible={failure !== undefined}
        isFinal={failure === 'failed_for_good'}
        onPress={closeReview}
        onHide={closeReview}
      />
    </>
  );
});
