/*
 * Covers two ways through the questionnaire: a failed attempt that the user corrects, and a
 * submission whose response is lost. Both tests mount it through `open`, press options by their
 * visible text and submit. They share the `finish` mock and expect exactly one call, so its count
 * must start at zero in each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { QuestionnaireReview } from '@/components/modals/questionnaire_review/questionnaire_review';
import { openScreen } from '../../../../test/open_screen';
import { Assessment } from './assessment';

const app = openScreen({ as: 'emma' });

const GOOD = ['More than two years', 'It can fall to nothing', 'What I can afford to lose'];
const BAD = ['Never', 'It can only rise'];

const finish = jest.fn(async () => undefined);
/**
 * The profile must be pending before the screen mounts. The questions load asynchronously, so
 * options can be pressed only after the first one appears.
 */
const open = async () => {
  app.exchange.control.profile('emma', { appropriatenessQuestionnaireStatus: 'PENDING' });
  app.show(<Assessment flag="APPROPRIATENESS" finish={finish} Review={QuestionnaireReview} />);
  await screen.findByText(GOOD[0] ?? '');
};
const choose = (options: string[]) => {
  for (const option of options) fireEvent.press(screen.getByText(option));
};
const submit = () => act(async () => fireEvent.press(screen.getByText('Continue')));

test('lets the user correct the answers after a failed assessment', async () => {
  await open();
  // Answers the first question once, and changes the answer to the second question twice. The "Continue" button must
  // stay disabled, because the third question is still unanswered.
  choose([...BAD, 'It moves', 'It can only rise']);
  screen.getByRole('button', { name: 'Continue', disabled: true });
  // Adds only the third answer, which enables the button while the first two answers are still
  // wrong.
  choose(GOOD.slice(2));
  await submit();
  await screen.findByText(/invite you to retake/);
  fireEvent.press(screen.getByText('Review answers'));
  // Closing the dialog keeps the three answers, so each press here replaces one.
  choose(GOOD);
  await submit();
  await waitFor(() => expect(finish).toHaveBeenCalledTimes(1));
});

test('looks up the result instead of submitting the answers again if the first response is lost', async () => {
  const { control } = app.exchange;
  await open();
  choose(GOOD);
  // Refusing both requests leaves the result unknown, so the next press looks it up.
  control.refuse('appropriatenessQuestionnaireSubmitInitial', 'No', { status: 502 });
  control.refuse('userGetUserAndVerificationTicket', 'No', { status: 502 });
  await submit();
  await waitFor(() => expect(app.alert).toHaveBeenCalledTimes(1));

  control.restore();
  control.profile('emma', { appropriatenessQuestionnaireStatus: 'FAILED' });
  await submit();
  await screen.findByText(/after 15 days/);
  fireEvent.press(screen.getByText('Close'));
  await waitFor(() => expect(finish).toHaveBeenCalledTimes(1));
});
