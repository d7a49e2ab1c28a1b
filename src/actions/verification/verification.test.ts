import type { UserProfile, UserVerifyRequest } from '@/api/records/user';
import { openScreen } from '../../../test/open_screen';
import type { SentAnswers } from './send_answers';
import type { Assessment } from './submit_assessment';

const app = openScreen(
  async () => ({ ...(await import('./send_answers')), ...(await import('./submit_assessment')) }),
  { as: 'emma' },
);

const READING = 'userGetUserAndVerificationTicket';
const LOST = { status: 502 };
const arrived: Partial<UserProfile> = {
  verificationTicket: { status: 'PENDING', verificationResults: [{}] },
};
const missing: Partial<UserProfile> = {
  verificationTicket: { status: 'PENDING', verificationResults: [] },
};

test.each<[SentAnswers, string, { errorCode?: string; status?: number }, Partial<UserProfile>, boolean]>([
  ['account_exists', 'a known person', { errorCode: 'USR0008' }, missing, true],
  ['vulnerable', 'a helped person', { errorCode: 'USR0006' }, missing, true],
  ['refused', 'a wrong code', { errorCode: 'AUTH002' }, missing, true],
  ['sent', 'a lost reply', LOST, arrived, true],
  ['not_sent', 'a lost request', LOST, missing, true],
  ['lost', 'a lost connection', LOST, arrived, false],
])('answers are %s after %s', async (expected, _, refusal, profile, canRead) => {
  const { control } = app.exchange;
  control.profile('emma', profile);
  control.refuse('userVerify', 'No', refusal);
  if (!canRead) control.refuse(READING, 'No', LOST);
  expect(await app.sendAnswers(app.appStore, {} as UserVerifyRequest)).toBe(expected);
});

test.each<[Assessment, UserProfile['appropriatenessQuestionnaireStatus'], boolean]>([
  ['open', 'PENDING', true],
  ['passed', 'COMPLETED', true],
  ['passed', 'ADMIN_REVIEW', true],
  ['failed_for_good', 'FAILED', true],
  ['lost', 'COMPLETED', false],
])('an assessment without an answer is %s when the record says %s', async (expected, status, canRead) => {
  const { control } = app.exchange;
  control.profile('emma', { appropriatenessQuestionnaireStatus: status });
  control.refuse('appropriatenessQuestionnaireSubmitInitial', 'No', LOST);
  if (!canRead) control.refuse(READING, 'No', LOST);
  expect(await app.submitAssessment(app.appStore, 'APPROPRIATENESS', [])).toBe(expected);
});
