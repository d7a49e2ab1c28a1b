import { type App, openApp } from './support/open_app';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

const PHONE = '4165550134';

let app: App;

const choose = (name: string) => app.page.getByRole('radio', { name, exact: true }).click();

/** Chooses an option from a picker, which is a select element in browsers. */
async function pickOption(field: string, label: string) {
  await app.press(field);
  await app.page.locator('select').selectOption({ label });
  await app.press('Confirm');
  await app.page.locator('select').waitFor({ state: 'hidden' });
}

async function answerQuestions() {
  const { press, type, waitForText, page } = app;
  await waitForText("What's your name?");
  await press('Continue');
  await page.getByLabel('Date of birth').fill('1990-03-05');
  await press('Continue');
  await type('STREET ADDRESS', '290 bremner');
  await press(/^290 Bremner/);
  await press('Continue');
  await type('PHONE NUMBER', '(416) 555-0134');
  await press('Continue');
  await pickOption('type of business', 'Education and Training');
  await pickOption('Job title', 'Translator');
  await type('Employer name', 'Harbour School');
  await press('Continue');
  for (const question of [/net annual income/, /net assets/, /net financial assets/]) {
    await press(question);
    await page.getByRole('radio').first().click();
  }
  await press('Continue');
  await waitForText('March 05, 1990');
}

async function verifyPhone() {
  await app.press('Agree and continue');
  await choose('SMS');
  await Promise.all([app.page.waitForResponse(/send-code/), app.press('Continue')]);
  await app.type('Code', app.exchange.control.mails(`+1${PHONE}`)[0]?.code ?? '');
  await app.press('Continue');
}

test('lets a new user complete an interrupted identity verification and then trade', async () => {
  app = await openApp({ frozen: true, tradesQuickly: true });
  const { press, type, waitForText, page, exchange, answered } = app;
  exchange.control.deposit('emma', 'CAD', 1000);
  await signIn(app, 'emma');
  await press('Continue');
  await answerQuestions();
  await verifyPhone();
  await press('Skip this step');
  await press('Start assessment');
  await press('Close');

  await press('Continue');
  for (const option of ['More than two years', 'It can fall to nothing', 'What I can afford to lose'])
    await page.getByText(option, { exact: true }).click();
  await press('Continue');
  const countLevels = () => answered.filter((name) => name === 'GetVerificationLevelConfig').length;
  const before = countLevels();
  await press('Documents accepted');
  await waitUntil(() => countLevels() > before); // until then, the app opens markets without the quick trade

  await page.getByText('Ethereum').first().click();
  await type('Order size in ETH', '0.1');
  await press('Buy ETH');
  await press('Confirm Buying');
  await waitForText('Order successfully placed');
});
