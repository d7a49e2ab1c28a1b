/*
 * Changes the profile, switches between accounts and completes a profile review, all through the
 * app's screens. The first two tests can share one session through `open`, while the last one
 * opens its own app for another user. Phone checks end in `typeCodes`, which reads the code from
 * the simulated exchange, so the request for that code must have been answered before.
 */
import { chooseFile } from './support/choose_file';
import { type App, openApp } from './support/open_app';
import { returnToMarkets } from './support/return_to_markets';
import { signInWithCode } from './support/sign_in';

let app: App;

const openTab = (name: string) => app.page.getByRole('tab', { name }).first().click();
/**
 * Takes the last match, because several elements in the page can have the same label.
 */
const field = (label: string) => app.page.getByLabel(label, { exact: true }).last();

/** Chooses an option from a picker, which is a select element in browsers. */
async function pickOption(label: string, item: string) {
  await app.press(label);
  await app.page.locator('select').selectOption({ label: item });
  await app.press('Confirm');
  // The locator matches any `select` element, so a picker that is still closing could be confused
  // with the next one.
  await app.page.locator('select').waitFor({ state: 'hidden' });
}

/** Requests a verification code for a phone number. Then enters this code and a two-factor code. */
async function verifyPhone(userName: string, phoneNumber: string) {
  const { press, page } = app;
  await page.getByRole('radio', { name: 'SMS' }).click();
  // Starts to wait before the press, so that a fast response isn't missed. The code exists only
  // after this response.
  await Promise.all([page.waitForResponse(/send-code/), press('Continue')]);
  await typeCodes(userName, phoneNumber);
}

/**
 * Separate from `verifyPhone`, because the first test requests its code through the button for
 * resending.
 */
async function typeCodes(userName: string, phoneNumber: string) {
  const { press, type, waitForText, exchange } = app;
  // Reads the message once, without waiting. If none has arrived, this types an empty code and a
  // later step fails.
  await type('Code', exchange.control.mails(phoneNumber)[0]?.code ?? '');
  await press('Continue');
  // Both steps have a field named "Code". Without this wait, the two-factor code could end up in
  // the field for the phone's code.
  await waitForText('2-Factor Authentication');
  await type('Code', exchange.control.code(userName));
  await press('Continue');
}

/** Opens the app as Grace, a user of the local exchange who can also use a company's account. */
async function open() {
  if (await returnToMarkets(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'grace');
}

test('updates the picture, phone number, address and occupation from the settings', async () => {
  await open();
  const { page, press, type, waitForText } = app;
  await openTab('Settings');

  // A screenshot provides a valid PNG image without a separate test file.
  const picture = { name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() };
  // Created before the upload starts and awaited after it, so that the response can't slip through
  // in between.
  const isSaved = page.waitForResponse(/avatar/);
  await chooseFile(app, 'Change the profile picture', picture);
  await isSaved;

  await press('Personal Information');
  await type('PHONE NUMBER', '+1 604 555 0199 '); // Pasted phone numbers can contain spaces.
  await openTab('Address');
  await press('Search');
  await page.keyboard.type('1055 canada');
  await press(/^1055 Canada/);
  await type('Unit', 'Tower B\n1204'); // Pasted addresses can contain line breaks.
  await openTab('Additional');
  await pickOption('type of business', 'Education and Training');
  await pickOption('Job title', 'Translator');
  await type("employer's name", 'McDonald & Sons');
  await press('Update');
  app.exchange.control.refuse('userPhoneSendCode', 'Too many calls to this number.');
  await page.getByRole('radio', { name: 'SMS' }).click();
  await press('Continue');
  await waitForText('Too many calls to this number.');
  app.exchange.control.restore();
  // Opens a dialog whose own button has the same name, so the next line looks for the button
  // inside the dialog.
  await press('Resend');
  const confirmation = page.getByRole('alertdialog').getByRole('button', { name: 'Resend' });
  await Promise.all([page.waitForResponse(/send-code/), confirmation.click()]);
  await typeCodes('grace', '+16045550199');
  await waitForText('Thank you!');
  await app.tapRepeatedly('Close');

  await press('Personal Information');
  // Reopening the page shows what was kept: "+1 604 555 0199 " has lost its spaces, and the line
  // break in the unit has become a space.
  expect(await field('PHONE NUMBER').inputValue()).toBe('+16045550199');
  await openTab('Address');
  // The test never types a city. It comes from the address chosen from the suggestions.
  expect(await field('City').inputValue()).toBe('Vancouver');
  expect(await field('Unit').inputValue()).toBe('Tower B 1204');
  await openTab('Additional');
  expect(await field("employer's name").inputValue()).toBe('McDonald & Sons');
});

test('shows the balances of the selected account on every screen after the user has switched accounts', async () => {
  await open();
  const { page, press, waitForText, exchange } = app;
  // Returns the total as text, such as "$1,234.56CAD". The comparisons below therefore need
  // identical amounts, down to the last digit.
  const readTotal = async () => {
    await openTab('Wallets');
    return page
      .getByText(/^\$[\d,.]+CAD$/)
      .first()
      .textContent();
  };
  const switchTo = async (account: string) => {
    await openTab('Settings');
    await press('Switch Accounts');
    await page.getByRole('radio', { name: account }).click();
    await waitForText('Trusted person');
  };
  const own = await readTotal();

  await switchTo('Bergeron Holdings');
  expect(await readTotal()).not.toBe(own);
  await page.getByRole('button', { name: /^LTC 80 / }).waitFor();
  // The filled order lowers the balance from 80 to 68 LTC. The open page must show this without
  // being reloaded.
  exchange.control.fillOrder('Bergeron Holdings');
  // The space after the number keeps out balances such as 680 or 68.5.
  await page.getByRole('button', { name: /^LTC 68 / }).waitFor();
  await openTab('Staking');
  await waitForText('40 SOL');

  await switchTo('grace');
  expect(await readTotal()).toBe(own);
  await page.getByRole('button', { name: /^BTC 0.25 / }).waitFor();
  await openTab('Staking');
  await waitForText('1.5 ETH');
});

test('unlocks the whole app after the user has completed the yearly profile review', async () => {
  // Doesn't call `open`, which could return to the session of the previous user.
  app = await openApp({ frozen: true });
  const { page, press, type, waitForText } = app;
  await signInWithCode(app, 'oscar');
  await waitForText(/Your profile review is/);
  await press('Continue');
  await type('PHONE NUMBER', '+16045550123');
  for (const tab of ['Personal', 'Address', 'Additional']) {
    await page.getByRole('tab', { name: tab, selected: true }).waitFor();
    // The extra taps must not skip a page. If they jumped from "Personal" to "Additional", the
    // wait for "Address" would time out.
    await app.tapRepeatedly('Continue');
  }
  await press('What are your net assets?');
  await page.getByRole('radio').last().click();
  await press('Confirm');
  await verifyPhone('oscar', '+16045550123');
  await waitForText('Thank you!');
  await press('Close');
  await openTab('Settings');
  // Reaching the end of the settings shows that the review no longer blocks the other screens.
  await waitForText('Sign Out');
});
