/** @jest-environment node */
import type { OperationName } from '@/api/operations';
import { createControl } from '../control/control';
import { verified } from '../seed/profiles';
import type { Refusal, User } from '../types';
import { createWorld } from '../world';
import { questionnaire } from './questionnaire';
import { trustedContacts } from './trusted_contacts';
import { user as userArea } from './user';
import { verification } from './verification';

/**
 * In digits this is +14165550134: a 1 and ten more digits, as `userPhoneSendCode` requires. It
 * doesn't end in 0004, so codes can be sent to it.
 */
const PHONE = '+1416-555-0134';
/**
 * The phone number is left out so that each call has to supply its own, which must be the number
 * that the code was sent to.
 */
const { phoneNumber: _, ...ANSWERS } = { firstName: 'Emma', ...verified };
/**
 * The tests call these handlers directly. The steps of `handleRest`, such as the token lookup,
 * `checkBody` and the conversion to database records, therefore don't run here.
 */
const areas = { ...verification, ...questionnaire, ...trustedContacts, ...userArea };

/** Creates an exchange and signs in one user. By default, this user is new. */
function start(name = 'emma') {
  const world = createWorld('http://exchange', { frozen: true });
  const user = world.users.find(({ userName }) => userName === name) as User;
  const control = createControl(world);

  // biome-ignore lint/suspicious/noExplicitAny: replies of any operation
  const request = (name: OperationName | 'identityCheck', body: object = {}, id = ''): any =>
    areas[name]?.({ world, user, body, path: { id }, query: new URLSearchParams(), headers: {} });
  // Returns undefined if the call succeeds, so `toBeUndefined()` means that nothing was refused.
  // It catches only errors that a handler throws synchronously.
  const getErrorCode = (...call: Parameters<typeof request>) => {
    try {
      request(...call);
    } catch (error) {
      return (error as Refusal).errorCode;
    }
  };
  // Sends a new code on each call and reads it back from the first message to `PHONE`.
  const requestCode = () => {
    request('userPhoneSendCode', { phoneNumber: PHONE, channel: 'sms' });
    return control.mails(PHONE)[0]?.code;
  };
  const getRecord = () => request('userGetUserAndVerificationTicket');
  /** Submits the trading assessment with the given number of wrong answers. */
  const submitAssessment = (wrongAnswers: number) => {
    const questions: { _id: string; flag: string; options: { _id: string }[] }[] = request(
      'appropriatenessQuestionnaireGetTruncatedList',
    );
    // The index counts the filtered questions, so `submitAssessment(2)` picks the last option for
    // the first two of them and the first option for the others. This relies on seeded questions
    // whose first option is right and whose last one is wrong.
    const answers = questions
      .filter(({ flag }) => flag === 'APPROPRIATENESS')
      .map(({ _id, options }, i) => ({
        questionId: _id,
        optionId: options.at(i < wrongAnswers ? -1 : 0)?._id,
      }));
    return request('appropriatenessQuestionnaireSubmitInitial', { answers });
  };
  return { user, control, request, getErrorCode, requestCode, getRecord, submitAssessment };
}

test('verifies a new user who confirms the phone number, passes the trading assessment and submits documents, in this order', () => {
  const { user, request, getErrorCode, requestCode, getRecord, submitAssessment } = start();
  // The format of this number is valid, so the refusal comes from its ending, before a code is
  // created.
  expect(getErrorCode('userPhoneSendCode', { phoneNumber: '+14165550004', channel: 'call' })).toBe('SYS0004');
  // The default value is evaluated on each call that omits `code`, so every such attempt redeems a
  // fresh code.
  const verify = (lastName: string, code = requestCode()) =>
    getErrorCode('userVerify', { ...ANSWERS, lastName, phoneNumber: PHONE, code });
  expect(verify('Roy', 'wrong')).toBe('AUTH002');
  // The code is right here, but `userVerify` checks the required fields before it redeems the
  // code.
  expect(verify('', requestCode())).toBe('FC002');
  // `userVerify` compares last names in lower case, so "Known" matches "known".
  expect([verify('Known'), verify('Helped')]).toEqual(['USR0008', 'USR0006']);
  // The refused attempts have left no trace, because `userVerify` writes to the profile only after
  // its last check.
  expect(getRecord().verificationTicket.verificationResults).toEqual([]);

  expect(verify('Roy')).toBeUndefined();
  expect(getRecord()).toMatchObject({
    lastName: 'Roy',
    appropriatenessQuestionnaireStatus: 'PENDING',
    verificationTicket: { status: 'PENDING', verificationResults: [{}] },
  });
  // The token is fetched before the assessment on purpose: a refused identity check must not use
  // it up, and the same token succeeds below.
  const token = request('userGetVerificationLink');
  expect(getErrorCode('identityCheck', { token })).toBe('SYS0001');
  expect(submitAssessment(1)).toEqual({ status: 'COMPLETED' });
  expect(user.verificationLevel).toBe(0);
  // The ticket id from the record is never added to the map of tokens, so it is refused even
  // though the assessment is now complete.
  expect(getErrorCode('identityCheck', { token: getRecord().verificationTicketId })).toBe('SYS0002');
  request('identityCheck', { token });
  expect(getRecord().verificationTicket.status).toBe('VERIFIED');
  expect(user.verificationLevel).toBe(2);
});

test("updates the user's record after a failed trading assessment and after changes to the trusted contacts", () => {
  const { control, request, getRecord, submitAssessment } = start();
  // Sets the status directly, which spares this test the phone code and `userVerify`.
  control.profile('emma', { appropriatenessQuestionnaireStatus: 'PENDING' });
  // A failure that isn't final leaves the status at PENDING, so the user can submit again.
  expect(submitAssessment(2)).toEqual({ status: 'FAILED', isFinal: false });
  expect(getRecord().appropriatenessQuestionnaireStatus).toBe('PENDING');
  expect(submitAssessment(3)).toEqual({ status: 'FAILED', isFinal: true });
  expect(getRecord().appropriatenessQuestionnaireStatus).toBe('FAILED');

  request('createUserTrustedContact', { firstName: 'Ann' });
  // The id is assigned when the contact is created, so it has to be read from the list before the
  // update and the deletion.
  const [{ _id }] = request('getUserTrustedContacts');
  request('updateUserTrustedContact', { firstName: 'Mary Ann' }, _id);
  expect(request('getUserTrustedContacts')).toEqual([{ _id, firstName: 'Mary Ann' }]);
  expect(getRecord().totalTrustedContacts).toBe(1);
  request('deleteUserTrustedContact', {}, _id);
  expect(getRecord().totalTrustedContacts).toBe(0);
});

test('requests new identity documents until the user has submitted them', () => {
  // This seeded user must start with `idResubmissionStatus` PENDING. Otherwise, the first token
  // would already be undefined.
  const { request } = start('leo');
  const token = request('userGetIdResubmissionToken');
  // `identityCheck` recognizes the resubmission token by the user id in it and clears the status,
  // after which no further token is returned.
  request('identityCheck', { token });
  expect([token, request('userGetIdResubmissionToken')]).toEqual([expect.any(String), undefined]);
});
