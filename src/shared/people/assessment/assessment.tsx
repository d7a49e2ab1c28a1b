import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import type { AppropriatenessQuestionnaireQuestionFlag as Flag } from '@/api/enums/user';
import { BaseButton } from '@/components/buttons/base_button';
import { QuestionnaireItem } from '@/components/list_items/questionnaire_item';
import { LoadingNotice } from '@/components/loading_notice';
import type { ReviewProps } from '@/components/modals/questionnaire_review/assessment_review';
import { useAssessment } from './use_assessment';

type Props = {
  flag: Flag;
  /**
   * Called when the user has passed the assessment, or has failed it and can't retry. This function must open the next
   * screen. The "Continue" button is disabled until the returned promise settles.
   */
  finish: () => Promise<void>;
  /** Dialog that is shown after a failed assessment. */
  Review: ComponentType<ReviewProps>;
};

/** Questionnaire that assesses whether trading or staking suits the user. Its colours need a light background. */
export const Assessment = observer(function Assessment({ flag, finish, Review }: Props) {
  const { questions, answers, answer, submit, failure, closeReview, ...loadState } = useAssessment(
    flag,
    finish,
  );
  const getChosenOption = (id: string) => answers.find(({ questionId }) => questionId === id)?.optionId ?? '';
  return (
    <>
      {loadState.problem || loadState.isLoading ? <LoadingNotice {...loadState} /> : null}
      {questions.map((question, index) => (
        <QuestionnaireItem
          key={question._id}
          {...question}
          index={index}
          activeOptionId={getChosenOption(question._id)}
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
