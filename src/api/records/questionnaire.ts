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
  /** A title, optionally followed by ": " and a subtitle. */
  text: string;
};

export type AppropriatenessAnswer = { questionId: string; optionId: string };

export type QuestionnaireAnswer = AppropriatenessAnswer;

export type AppropriatenessQuestionnaireSubmission = { answers: AppropriatenessAnswer[] };

export type AppropriatenessQuestionnaireResult = {
  status: AppropriatenessQuestionnaireStatus;
  /** True if a failed assessment can't be repeated right away. */
  isFinal?: boolean;
};
