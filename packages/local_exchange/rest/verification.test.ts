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

const PHONE = '+1416-555-0134';
const { phoneNumber: _, ...ANSWERS } = { firstName: 'Emma', ...verified };
const areas = { ...verification, ...questionnaire, ...trustedContacts, ...userArea };

/** The exchange and somebody in it, a newcomer unless named. */
function start(name = 'emma') {
  const world = createWorld('http://exchange', { frozen: true });
  const user = world.users.find(({ userName }) => userName === name) as User;
  const control = createControl(world);

  // biome-ignore lint/suspicious/noExplicitAny: replies of any operation
  const ask = (name: OperationName | 'identityCheck', body: object = {}, id = ''): any =>
    areas[name]?.({ world, user, body, path: { id }, query: new URLSearchParams(), headers: {} });
  const refusal = (...call: Parameters<typeof ask>) => {
    try {
      ask(...call);
    } catch (error) {
      return (error as Refusal).errorCode;
    }
  };
  const newCode = () => {
    ask('userPhoneSendCode', { phoneNumber: PHONE, channel: 'sms' });
    return control.mails(PHONE)[0]?.code;
  };
  const record = () => ask('userGetUserAndVerificationTicket');
  /** Gives the last answer to so many questions, which is a bad one. */
  const answer = (bad: number) => {
    const questions: { _id: string; flag: string; options: { _id: string }[] }[] = ask(
      'appropriatenessQuestionnaireGetTruncatedList',
    );
    const answers = questions
      .filter(({ flag }) => flag === 'APPROPRIATENESS')
      .map(({ _id, options }, i) => ({ questionId: _id, optionId: options.at(i < bad ? -1 : 0)?._id }));
    return ask('appropriatenessQuestionnaireSubmitInitial', { answers });
  };
  return { user, control, ask, refusal, newCode, record, answer };
}

test('a newcomer is verified by phone, answers and documents, in this order', () => {
  const { user, ask, refusal, newCode, record, answer } = start();
  expect(refusal('userPhoneSendCode', { phoneNumber: '+14165550004', channel: 'call' })).toBe('SYS0004');
  const verify = (lastName: string, code = newCode()) =>
    refusal('userVerify', { ...ANSWERS, lastName, phoneNumber: PHONE, code });
  expect(verify('Roy', 'wrong')).toBe('AUTH002');
  expect(verify('', newCode())).toBe('FC002');
  expect([verify('Known'), verify('Helped')]).toEqual(['USR0008', 'USR0006']);
  expect(record().verificationTicket.verificationResults).toEqual([]);

  expect(verify('Roy')).toBeUndefined();
  expect(record()).toMatchObject({
    lastName: 'Roy',
    appropriatenessQuestionnaireStatus: 'PENDING',
    verificationTicket: { status: 'PENDING', verificationResults: [{}] },
  });
  const token = ask('userGetVerificationLink');
  expect(refusal('identityCheck', { token })).toBe('SYS0001');
  expect(answer(1)).toEqual({ status: 'COMPLETED' });
  expect(user.verificationLevel).toBe(0);
  expect(refusal('identityCheck', { token: record().verificationTicketId })).toBe('SYS0002');
  ask('identityCheck', { token });
  expect(record().verificationTicket.status).toBe('VERIFIED');
  expect(user.verificationLevel).toBe(2);
});

test('a second failed assessment is final, and trusted contacts are counted', () => {
  const { control, ask, record, answer } = start();
  control.profile('emma', { appropriatenessQuestionnaireStatus: 'PENDING' });
  expect(answer(2)).toEqual({ status: 'FAILED', isFinal: false });
  expect(record().appropriatenessQuestionnaireStatus).toBe('PENDING');
  expect(answer(3)).toEqual({ status: 'FAILED', isFinal: true });
  expect(record().appropriatenessQuestionnaireStatus).toBe('FAILED');

  ask('createUserTrustedContact', { firstName: 'Ann' });
  const [{ _id }] = ask('getUserTrustedContacts');
  ask('updateUserTrustedContact', { firstName: 'Mary Ann' }, _id);
  expect(ask('getUserTrustedContacts')).toEqual([{ _id, firstName: 'Mary Ann' }]);
  expect(record().totalTrustedContacts).toBe(1);
  ask('deleteUserTrustedContact', {}, _id);
  expect(record().totalTrustedContacts).toBe(0);
});

test('new documents are asked for until they have been looked at', () => {
  const { ask } = start('leo');
  const token = ask('userGetIdResubmissionToken');
  ask('identityCheck', { token });
  expect([token, ask('userGetIdResubmissionToken')]).toEqual([expect.any(String), undefined]);
});
