import { type App, openApp } from './support/open_app';
import { signInWithCode } from './support/sign_in';
import { until } from './support/until';

let app: App;

type Step = {
  operation: string;
  send: () => Promise<void>;
  /** What is read once it got through. */
  outcome: string | RegExp;
  /** What is read before that, and answered, when the exchange's answer was lost. */
  unanswered?: (string | RegExp)[];
  /** Moves no money, so that the person just sends it again. */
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

/** The exchange carries it out, but its answer never arrives, and the line to the engine breaks too. */
const sendAndHearNothing: Send = async ({ operation, send, outcome, unanswered = [], isReport }) => {
  const { exchange, page, press, shown } = app;
  exchange.control.silence('CreateWithdrawTicket');
  let isCarriedOut = () => exchange.control.mails('henry@example.com').length > 0;
  if (operation !== 'CreateWithdrawTicket') {
    let isFetched = false;
    isCarriedOut = () => isFetched;
    await page.route(/bank-accounts|deposits\/|converter\/convert/, async (route) => {
      if (route.request().method() !== 'POST') return route.fallback();
      await route.fetch();
      isFetched = true;
      await route.abort();
    });
  }
  await send();
  await until(isCarriedOut);
  exchange.control.dropSockets();
  for (const text of unanswered) {
    await shown(text);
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

async function eTransfer(send: Send) {
  const { press, type, shown, gone } = app;
  await openWallet('CAD');
  await press('Deposit');
  await press('Missing a deposit?');
  await type('Exact name that appears under your interac e-transfers', 'Henry Lavoie');
  await type('Email associated with your interac e-transfer account', 'henry@example.com');
  await type('Amount', '250');
  await type('Interac e-transfer reference code', 'CAab12cd');
  await send({
    operation: 'missingDepositsSubmitInteracETransfer',
    send: () => press('Submit'),
    outcome: /We have received your missing deposit request/,
    unanswered: [/can.t be reached/],
    isReport: true,
  });
  await press('OK');
  await gone('Missing deposit form');

  await type('Amount in CAD', '1500');
  await press('Confirm');
  await shown(/^HE\d+A\d+X\d{4}$/);
  await press('Copy Unique message code');
  await shown('Copied');
  await press('Ok');
  await press('Back to Wallets');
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
    send: () => press('Deposit $1,500.00 CAD'),
    outcome: 'Thank you!',
    unanswered: [/can.t be reached/],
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
  await shown('You do not have enough funds');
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
      await shown('Confirm your withdraw request of 1,839.10 CAD');
      await press('Confirm');
      await shown('1,839.10 CAD to account 12345678');
      await type('Code', exchange.control.code('henry'));
      await press('Continue');
    },
    outcome: 'You are almost done!',
    unanswered: ['Withdrawal status unknown'],
  });
  await press('Ok');
  exchange.control.confirmWithdrawal('henry');
}

/** Runs in the page: how many milliseconds a quote can be read before "Convert", below the same finger, takes a press. */
const timeToRead = () =>
  new Promise<number>((done) => {
    const buttons = [...document.querySelectorAll('button')];
    const asking = buttons.find(({ textContent }) => textContent === 'Get conversion quote');
    const { x, y } = asking?.getBoundingClientRect() ?? new DOMRect();
    let shown = 0;
    const look = (now: number) => {
      if (!shown && /estimated total proceeds/i.test(document.body.textContent ?? '')) shown = now;
      const reached = document.elementFromPoint(x + 30, y + 20)?.textContent;
      if (shown && reached === 'Convert') done(now - shown);
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });

async function convertDollars(send: Send) {
  const { page, press, type, shown, gone } = app;
  await openWallet('USD');
  await press('Convert');
  await type('USD amount', '100');
  const readFor = page.evaluate(timeToRead);
  await press('Get conversion quote');
  await shown('Estimated total proceeds');
  expect(await readFor).toBeGreaterThan(250);
  await send({
    operation: 'convertAssets',
    send: async () => {
      const refresh = page.getByRole('button', { name: 'Refresh' });
      if (await refresh.isVisible()) await refresh.click();
      await press('Convert');
    },
    outcome: '2,319.99',
    unanswered: ['Conversion status unknown', 'Converted'],
  });
  await gone('Estimated total proceeds');
}

test.each([
  ['at the first try', sendAtOnce],
  ['after a refusal each', sendAgainAfterRefusal],
  ['with every answer lost', sendAndHearNothing],
])(
  'dollars come in by e-Transfer and wire, go to a new bank account and are converted, %s',
  async (_, send) => {
    app = await openApp({ frozen: true });
    await signInWithCode(app, 'henry');
    await app.page.getByRole('tab', { name: 'Wallets' }).click();
    await eTransfer(send);
    await wireWithReceipt(send);
    await withdrawToNewAccount(send);
    await convertDollars(send);
  },
);
