/*
 * Takes one customer through depositing, withdrawing and converting money, three times over: with
 * requests that succeed, that are refused once, and whose responses are lost. Each flow describes
 * its critical request as a `Step` and hands it to a `Send` strategy, which decides how the
 * request fails and what must be seen before the flow goes on. The flows thus stay the same in all
 * three runs. They share `app`, and each one starts from the wallets and has to leave the app
 * where the next can open its own wallet.
 */
import { chooseFile } from './support/choose_file';
import { type App, openApp } from './support/open_app';
import { signInWithCode } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

type Step = {
  operation: string;
  /**
   * May run twice, so it must include every press needed from the screen that a refusal or a lost
   * response leaves behind.
   */
  send: () => Promise<void>;
  /** Text that the app shows after a successful request. */
  outcome: string | RegExp;
  /** Messages that the app shows after a lost response, in this order. The test closes each of them. */
  textsAfterLostResponse?: (string | RegExp)[];
  /** True for a request that moves no money. After a lost response, the user can simply send it again. */
  isReport?: boolean;
};
type Send = (step: Step) => Promise<void>;

const sendOnce: Send = async ({ send, outcome }) => {
  await send();
  await app.waitForText(outcome);
};

/**
 * The refusal must be set before the first attempt and lifted before the second. The second
 * attempt runs as an ordinary step, so the final outcome is the same as without a refusal.
 */
const sendAgainAfterRefusal: Send = async (step) => {
  const { control } = app.exchange;
  control.refuse(step.operation, 'Not now');
  await step.send();
  await app.waitForText('Not now');
  await app.press('OK');
  control.restore(step.operation);
  await sendOnce(step);
};

/** Lets the exchange process a request, but drops the response and the app's connection to the engine. */
const sendWithLostResponse: Send = async ({
  operation,
  send,
  outcome,
  textsAfterLostResponse = [],
  isReport,
}) => {
  const { exchange, page, press, waitForText } = app;
  // Withdrawals go over the socket, where `page.route` cannot drop the reply, so the exchange is
  // told to keep silent instead.
  exchange.control.silence('CreateWithdrawTicket');
  // Without a reply, the mail to Henry is the sign that the withdrawal was processed. This relies
  // on his mailbox being empty until that step.
  let isCarriedOut = () => exchange.control.mails('henry@example.com').length > 0;
  if (operation !== 'CreateWithdrawTicket') {
    let isFetched = false;
    isCarriedOut = () => isFetched;
    await page.route(/bank-accounts|deposits\/|converter\/convert/, async (route) => {
      // Only requests that change something lose their response. Reads pass, so the app can still
      // look up what happened.
      if (route.request().method() !== 'POST') return route.fallback();
      await route.fetch();
      isFetched = true;
      await route.abort();
    });
  }
  await send();
  // Cutting the connection sooner could stop the request from reaching the exchange, and the test
  // would then cover a lost request, not a lost response.
  await waitUntil(isCarriedOut);
  exchange.control.dropSockets();
  for (const text of textsAfterLostResponse) {
    await waitForText(text);
    await press(/^ok$/i);
  }
  // Must come before the report is sent again, or that response would be dropped too.
  await page.unrouteAll();
  exchange.control.restore();
  if (isReport) await send();
  await waitForText(outcome);
};

const PICTURE =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

async function openWallet(symbol: string) {
  await app.page.getByRole('tab', { name: 'Fiat' }).click();
  await app.page.getByRole('button', { name: symbol }).first().click();
}

async function depositByETransfer(send: Send) {
  const { press, type, waitForText, waitUntilGone } = app;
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
    textsAfterLostResponse: [/can.t be reached/],
    isReport: true,
  });
  await press('OK');
  // The deposit form lies behind this one, and typing has to wait until the way to it is free.
  await waitUntilGone('Missing deposit form');

  await type('Amount in CAD', '1500');
  await press('Confirm');
  await waitForText(/^HE\d+A\d+X\d{4}$/);
  await press('Copy Unique message code');
  await waitForText('Copied');
  await press('Ok');
  await press('Back to Wallets');
}

async function depositByWire(send: Send) {
  const { page, press, type, waitForText } = app;
  await openWallet('CAD');
  await press('Deposit');
  await type('Amount in CAD', '1500');
  await press('Confirm');
  await page.getByRole('radio', { name: 'Wire Transfer' }).click();
  await press('Upload Receipt');
  // Built in memory, so the upload needs no file on disk.
  const receipt = { name: 'a.png', mimeType: 'image/png', buffer: Buffer.from(PICTURE, 'base64') };
  await chooseFile(app, 'Click here to select a file.', receipt);
  await waitForText('Uploaded!');
  await send({
    operation: 'missingDepositsSubmitWireTransferDepositInfo',
    send: () => press('Deposit $1,500.00 CAD'),
    outcome: 'Thank you!',
    textsAfterLostResponse: [/can.t be reached/],
    isReport: true,
  });
  await press('Ok');
}

async function withdrawToNewAccount(send: Send) {
  const { exchange, page, press, type, waitForText } = app;
  await openWallet('CAD');
  await press('Withdraw');
  await type('Amount in CAD', '1839.11'); // One cent more than the balance, so the app must show an error.
  await waitForText('25.00 CAD');
  await waitForText('You do not have enough funds');
  // Replaces the excessive amount with the full balance, 1,839.10 CAD, which the confirmation
  // texts below repeat.
  await press('100%');
  await press('Confirm');
  await press('Add Bank Account');
  await type('Short description', 'Savings');
  await press('Financial institution');
  await page.getByRole('button', { name: 'The Toronto-Dominion Bank' }).click();
  await type('Transit number', '12345');
  await type('Account number', '12345678');
  await page.getByRole('checkbox').click();
  // No messages are listed for a lost response: the app has to show the new account without any
  // dialog to close.
  await send({ operation: 'bankAccountsCreate', send: () => press('Confirm'), outcome: 'Savings' });
  // After a refusal or a lost response, the account must still be listed once, not twice.
  expect(await page.getByRole('radio', { name: 'Savings' }).count()).toBe(1);

  await page.getByRole('radio', { name: 'Savings' }).click();
  await send({
    operation: 'CreateWithdrawTicket',
    send: async () => {
      await press('Withdraw');
      await waitForText('Confirm your withdraw request of 1,839.10 CAD');
      await press('Confirm');
      await waitForText('1,839.10 CAD to account 12345678');
      // Asks for the code at the moment of typing, so a repeated attempt gets one that is current.
      await type('Code', exchange.control.code('henry'));
      await press('Continue');
    },
    outcome: 'You are almost done!',
    textsAfterLostResponse: ['Withdrawal status unknown'],
  });
  await press('Ok');
  exchange.control.confirmWithdrawal('henry');
}

/**
 * Measures how long the "Convert" button of a new quote ignores presses, in ms. The delay protects users who press the
 * previous button twice.
 */
const measureReadingTime = () =>
  new Promise<number>((done) => {
    // Runs inside the page, so it can use nothing from this module. The old button's position is
    // taken now, because the quote will replace it on the screen.
    const buttons = [...document.querySelectorAll('button')];
    const asking = buttons.find(({ textContent }) => textContent === 'Get conversion quote');
    const { x, y, width, height } = asking?.getBoundingClientRect() ?? new DOMRect();
    let shown = 0;
    // Looks once per frame. `shown` keeps the time of the first frame with the quote, and the
    // promise resolves when a press at the old button's centre would reach "Convert". If the quote
    // appears at 1000 ms and the button can be reached at 1300 ms, the result is 300, which passes
    // the check for more than 250.
    const checkButton = (now: number) => {
      if (!shown && /estimated total proceeds/i.test(document.body.textContent ?? '')) shown = now;
      const reached = document.elementFromPoint(x + width / 2, y + height / 2)?.textContent;
      if (shown && reached === 'Convert') done(now - shown);
      else requestAnimationFrame(checkButton);
    };
    requestAnimationFrame(checkButton);
  });

async function convertDollars(send: Send) {
  const { page, press, type, waitForText, waitUntilGone } = app;
  await openWallet('USD');
  await press('Convert');
  await type('USD amount', '100');
  // Started without `await`, because it has to find the button before the next line presses it.
  // The result is collected after the quote has appeared.
  const readingTime = page.evaluate(measureReadingTime);
  await press('Get conversion quote');
  await waitForText('Estimated total proceeds');
  expect(await readingTime).toBeGreaterThan(250);
  await send({
    operation: 'convertAssets',
    send: async () => {
      const refresh = page.getByRole('button', { name: 'Refresh' });
      // A quote may have to be renewed before it can be converted, for instance on a second
      // attempt. `isVisible` answers at once, so a quote without this button costs no waiting.
      if (await refresh.isVisible()) await refresh.click();
      await press('Convert');
    },
    outcome: '2,319.99',
    textsAfterLostResponse: ['Conversion status unknown', 'Converted'],
  });
  await waitUntilGone('Estimated total proceeds');
}

test.each([
  ['if all requests succeed', sendOnce],
  ['even if each request is refused once', sendAgainAfterRefusal],
  ['even if every response is lost', sendWithLostResponse],
])(
  'deposits money by e-Transfer and wire, withdraws it to a new bank account, and converts dollars %s',
  async (_, send) => {
    // Each run opens its own app, because the flows use up balances: the withdrawal takes all the
    // Canadian dollars, and its exact amounts hold only from the same starting point.
    app = await openApp({ frozen: true });
    await signInWithCode(app, 'henry');
    await app.page.getByRole('tab', { name: 'Wallets' }).click();
    await depositByETransfer(send);
    await depositByWire(send);
    await withdrawToNewAccount(send);
    await convertDollars(send);
  },
);
