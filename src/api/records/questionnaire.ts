import type {
  AppropriatenessQuestionnaireQuestionFlag,
  AppropriatenessQuestionnaireStatus,
} from '../enums/user';

export type AppropriatenessQuestion = {
  _id: string;
  flag: AppropriatenessQuestionnaireQuestionFlag;
  text: string;
  options?: AppropriatenessQuestionOption[];
};

export type QuestionnaireQuestion = AppropriatenessQuestion;

export type AppropriatenessQuestionOption = {
  _id: string;
  /** Title of the answer, optionally followed by ": " and a subtitle. */
  text: string;
};

export type AppropriatenessAnswer = { questionId: string; optionId: string };

export type QuestionnaireAnswer = AppropriatenessAnswer;

export type AppropriatenessQuestionnaireSubmission = { answers: AppropriatenessAnswer[] };

export type AppropriatenessQuestionnaireResult = {
  status: AppropriatenessQuestionnaireStatus;
  /** True if the user has failed the assessment and can't repeat it now. */
  isFinal?: boolean;
};
