import type { AppropriatenessQuestionnaireQuestionFlag } from '../enums/user';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type {
  AppropriatenessQuestion,
  AppropriatenessQuestionnaireResult,
  AppropriatenessQuestionnaireSubmission,
} from '../records/questionnaire';
import { body, op, path } from './operation';

export const appropriatenessQuestionnaireOperations = {
  appropriatenessQuestionnaireGetTruncatedList: op<[], AppropriatenessQuestion[]>(
    'GET',
    '/user/appropriateness-questionnaire/questions',
  ),
  appropriatenessQuestionnaireSubmitAnnual: op<
    [submitAppropriatenessQuestionnaireRequest: AppropriatenessQuestionnaireSubmission],
    AppropriatenessQuestionnaireResult
  >(
    'POST',
    '/user/appropriateness-questionnaire/submit/annual',
    body('submitAppropriatenessQuestionnaireRequest'),
  ),
  appropriatenessQuestionnaireSubmitFlag: op<
    [
      flag: AppropriatenessQuestionnaireQuestionFlag,
      submitAppropriatenessQuestionnaireRequest: AppropriatenessQuestionnaireSubmission,
    ],
    AppropriatenessQuestionnaireResult
  >(
    'POST',
    '/user/appropriateness-questionnaire/submit/{flag}',
    path('flag'),
    body('submitAppropriatenessQuestionnaireRequest'),
  ),
  appropriatenessQuestionnaireSubmitInitial: op<
    [submitAppropriatenessQuestionnaireRequest: AppropriatenessQuestionnaireSubmission],
    AppropriatenessQuestionnaireResult
  >(
    'POST',
    '/user/appropriateness-questionnaire/submit/initial',
    body('submitAppropriatenessQuestionnaireRequest'),
  ),
};

export const AppropriatenessQuestionnaireApiParamCreator = paramCreator(
  appropriatenessQuestionnaireOperations,
);
export const AppropriatenessQuestionnaireApiFp = functionalLayer(appropriatenessQuestionnaireOperations);
export const AppropriatenessQuestionnaireApiFactory = factory(appropriatenessQuestionnaireOperations);
export class AppropriatenessQuestionnaireApi extends apiClass(appropriatenessQuestionnaireOperations) {}
