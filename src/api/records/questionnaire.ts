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
  /** A title, or a title and a subtitle joined by ": ". */
  text: string;
};

export type AppropriatenessAnswer = { questionId: string; optionId: string };

export type QuestionnaireAnswer = AppropriatenessAnswer;

export type AppropriatenessQuestionnaireSubmission = { answers: AppropriatenessAnswer[] };

export type AppropriatenessQuestionnaireResult = {
  status: AppropriatenessQuestionnaireStatus;
  /** After a failure: the assessment can be taken again only later. */
  isFinal?: boolean;
};
