import { type App, openApp } from './support/open_app';
import { signInWithCode } from './support/sign_in';

let app: App;
afterEach(async () => {
  await app.close();
  expect(app.faults).toEqual([]);
});

type Step = {
  operation: string;
  send: () => Promise<void>;
  /** What is read once it got through. */
  outcome: string;
  /** What is read first when its answer was lost; nothing where the app can look it up at once. */
  unanswered?: string | RegExp;
  /** Doesn't move money, so that the person just sends it again. */
  isReport?: boolean;
};
type Send = (step: Step) => Promise<void>;

const sendAtOnce: Send = async ({ send, outcome }) => {
  await send();
  await app.shown(outcome);
};

const sendAgainAfterRefusal: Send = async (step) => {
  const { control } = app.exchange;
  control.refuse(step.operation, 'Not now');
  await step.send();
  await app.shown('Not now');
  await app.press('OK');
  control.restore(step.operation);
  await sendAtOnce(step);
};

/** The exchange carries it out, but its answer never arrives, and the line to the engine breaks. */
const sendAndHearNothing: Send = async (step) => {
  const { exchange, page, press, shown } = app;
  const { operation, send, outcome, unanswered, isReport } = step;
  const isDone = new Promise<void>((done) => {
    void page.route(/bank-accounts|deposits\/confirm|asset-converter\/convert/, async (route) => {
      if (route.request().method() !== 'POST') return route.fallback();
      await route.fetch();
      done();
      await route.abort();
    });
    page.on('websocket', () => undefined);
    if (operation === 'CreateWithdrawTicket') done();
  });
  exchange.control.silence('CreateWithdrawTicket');
  await send();
  await isDone;
  if (operation === 'CreateWithdrawTicket') await page.waitForTimeout(1000);
  exchange.control.dropSockets();
  if (unanswered) {
    await shown(unanswered);
    await press(/^ok$/i);
  }
  await page.unrouteAll();
  exchange.control.restore();
  if (isReport) await send();
  await shown(outcome);
};

const PICTURE =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** Opens the wallet of a currency. */
async function openWallet(symbol: string) {
  await app.page.getByRole('tab', { name: 'Fiat' }).click();
  await app.page.getByRole('button', { name: symbol }).first().click();
}

async function wireWithReceipt(send: Send) {
  const { page, press, type, shown } = app;
  await openWallet('CAD');
  await press('Deposit');
  await type('Amount in CAD', '1500');
  await press('Confirm');
  await page.getByRole('radio', { name: 'Wire Transfer' }).click();
  await press('Upload Receipt');
  await press('Click here to select a file.');
  const [picker] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('Gallery').click()]);
  await picker.setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from(PICTURE, 'base64') });
  await shown('Uploaded!');
  await send({
    operation: 'missingDepositsSubmitWireTransferDepositInfo',
    send: () => press('Deposit $1500.00 CAD'),
    outcome: 'Thank you!',
    unanswered: /can.t be reached/,
    isReport: true,
  });
  await press('Ok');
}

async function withdrawToNewAccount(send: Send) {
  const { exchange, page, press, type, shown } = app;
  await openWallet('CAD');
  await press('Withdraw');
  await type('Amount in CAD', '1839.11'); // a cent too much
  await shown('25.00 CAD');
  await press('100%');
  await press('Confirm');
  await press('Add Bank Account');
  await type('Short description', 'Savings');
  await press('Financial institution');
  await page.getByRole('button', { name: 'The Toronto-Dominion Bank' }).click();
  await type('Transit number', '12345');
  await type('Account number', '12345678');
  await page.getByRole('checkbox').click();
  await send({ operation: 'bankAccountsCreate', send: () => press('Confirm'), outcome: 'Savings' });
  expect(await page.getByRole('radio', { name: 'Savings' }).count()).toBe(1);

  await page.getByRole('radio', { name: 'Savings' }).click();
  await send({
    operation: 'CreateWithdrawTicket',
    send: async () => {
      await press('Withdraw');
      await shown('Confirm your withdraw request of 1839.1 CAD');
      await press('Confirm');
      await type('Code', exchange.control.code('henry'));
      await press('Continue');
    },
    outcome: 'You are almost done!',
    unanswered: 'Withdrawal status unknown',
  });
  await press('Ok');
  exchange.control.confirmWithdrawal('henry');
}

async function convertDollars(send: Send) {
  const { press, type, shown, gone } = app;
  await openWallet('USD');
  await press('Convert');
  await type('USD amount', '100');
  await press('Get conversion quote');
  await shown('Estimated total proceeds');
  await send({ operation: 'convertAssets', send: () => press('Convert'), outcome: '2,319.99' });
  await gone('Estimated total proceeds');
}

test('one', async () => {
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'henry');
  await app.page.getByRole('tab', { name: 'Wallets' }).click();
  await wireWithReceipt(sendAtOnce);
  await withdrawToNewAccount(sendAtOnce);
  await convertDollars(sendAtOnce);
});
