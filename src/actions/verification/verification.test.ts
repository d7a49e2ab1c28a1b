/*
 * Checks how refused requests turn into the results that the rest of the app sees. All cases share
 * one screen opened for "emma", whose exchange control sets the user record or makes a named
 * operation fail. The first table fails the sending of answers directly. The other two cover a
 * lost response, where the outcome has to be read from the user record, so each case prepares the
 * record and the failures before it calls the function.
 */
import type { UserProfile, UserVerifyRequest } from '@/api/records/user';
import { appStore } from '@/stores';
import { openScreen } from '../../../test/open_screen';
import { lookUpAnswers, type SentAnswers, sendAnswers } from './send_answers';
import { type AssessmentResult, submitAssessment } from './submit_assessment';

const app = openScreen({ as: 'emma' });

const READING = 'userGetUserAndVerificationTicket';
const LOST = { status: 502 };
/**
 * This record and the next one have the same status and differ just in the list of results. That
 * list therefore decides between "sent" and "not_sent".
 */
const arrived: Partial<UserProfile> = {
  verificationTicket: { status: 'PENDING', verificationResults: [{}] },
};
const missing: Partial<UserProfile> = {
  verificationTicket: { status: 'PENDING', verificationResults: [] },
};

test.each<[SentAnswers, object]>([
  ['account_exists', { errorCode: 'USR0008' }],
  ['vulnerable', { errorCode: 'USR0006' }],
  ['lost', LOST],
])(
  'returns "%s" if the back end responds to the verification answers with the error %j',
  async (expected, refusal) => {
    app.exchange.control.refuse('userVerify', 'No', refusal);
    expect(await sendAnswers({} as UserVerifyRequest)).toBe(expected);
  },
);

test.each<[Awaited<ReturnType<typeof lookUpAnswers>>, Partial<UserProfile>, boolean]>([
  ['sent', arrived, true],
  ['not_sent', missing, true],
  ['lost', arrived, false],
])(
  'checks after a lost response whether the back end has saved the verification answers: "%s"',
  async (expected, profile, canRead) => {
    const { control } = app.exchange;
    control.profile('emma', profile);
    // The record is `arrived` in this case, so "lost" shows that a failed read isn't mistaken for
    // an answer.
    if (!canRead) control.refuse(READING, 'No', LOST);
    expect(await lookUpAnswers(appStore)).toBe(expected);
  },
);

test.each<[string, AssessmentResult, UserProfile['appropriatenessQuestionnaireStatus'], boolean]>([
  ['contains the status PENDING', 'open', 'PENDING', true],
  ['contains no status', 'open', undefined, true],
  ['contains the status COMPLETED', 'passed', 'COMPLETED', true],
  ['contains the status ADMIN_REVIEW', 'passed', 'ADMIN_REVIEW', true],
  ['contains the status FAILED', 'failed_for_good', 'FAILED', true],
  ["can't be loaded", 'lost', 'COMPLETED', false],
])(
  'looks up the result of an assessment after a lost response: if the user record %s, the result is "%s"',
  async (_, expected, status, canRead) => {
    const { control } = app.exchange;
    control.profile('emma', { appropriatenessQuestionnaireStatus: status });
    // The submission fails in each case, so the result has to come from the record. In the last
    // row the read fails too, and the stored COMPLETED must not lead to "passed".
    control.refuse('appropriatenessQuestionnaireSubmitInitial', 'No', LOST);
    if (!canRead) control.refuse(READING, 'No', LOST);
    expect(await submitAssessment(appStore, 'APPROPRIATENESS', [])).toBe(expected);
  },
);
