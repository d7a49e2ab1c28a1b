import { comesHome } from './support/comes_home';
import { type App, openApp } from './support/open_app';
import { signInWithCode } from './support/sign_in';

let app: App;

const openTab = (name: string) => app.page.getByRole('tab', { name }).first().click();
const field = (label: string) => app.page.getByLabel(label, { exact: true }).last();

/** One of a list that a phone shows as a wheel. */
async function pick(label: string, item: string) {
  await app.press(label);
  await app.page.locator('select').selectOption({ label: item });
  await app.press('Confirm');
  await app.page.locator('select').waitFor({ state: 'hidden' });
}

/** With the code that the phone gets, and the one of the authenticator. */
async function proveThePhone(userName: string, phoneNumber: string) {
  const { press, page } = app;
  await page.getByRole('radio', { name: 'SMS' }).click();
  await Promise.all([page.waitForResponse(/send-code/), press('Continue')]);
  await typeCodes(userName, phoneNumber);
}

async function typeCodes(userName: string, phoneNumber: string) {
  const { press, type, shown, exchange } = app;
  await type('Code', exchange.control.mails(phoneNumber)[0]?.code ?? '');
  await press('Continue');
  await shown('2-Factor Authentication');
  await type('Code', exchange.control.code(userName));
  await press('Continue');
}

/** Grace at the markets. */
async function open() {
  if (await comesHome(app)) return;
  app = await openApp({ frozen: true });
  await signInWithCode(app, 'grace');
}

test('each piece of a profile is changed from the settings, and sent with one press', async () => {
  await open();
  const { page, press, type, shown } = app;
  await openTab('Settings');

  await press('Change the profile picture');
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('Gallery').click()]);
  const picture = { name: 'me.png', mimeType: 'image/png', buffer: await page.screenshot() };
  await Promise.all([page.waitForResponse(/avatar/), chooser.setFiles(picture)]);

  await press('Personal Information');
  await type('PHONE NUMBER', '+1 604 555 0199 '); // as pasted
  await openTab('Address');
  await type('Search', '1055 canada');
  await press(/^1055 Canada/);
  await type('Unit', '1204');
  await openTab('Additional');
  await pick('type of business', 'Education and Training');
  await pick('Job title', 'Translator');
  await type("employer's name", 'McDonald & Sons');
  await press('Update');
  app.exchange.control.refuse('userPhoneSendCode', 'Too many calls to this number.');
  await page.getByRole('radio', { name: 'SMS' }).click();
  await press('Continue');
  await shown('Too many calls to this number.');
  app.exchange.control.restore();
  await press('Resend');
  const again = page.getByRole('alertdialog').getByRole('button', { name: 'Resend' });
  await Promise.all([page.waitForResponse(/send-code/), again.click()]);
  await typeCodes('grace', '+16045550199');
  await shown('Thank you!');
  await app.pressTwice('Close');

  await press('Personal Information');
  expect(await field('PHONE NUMBER').inputValue()).toBe('+16045550199');
  await openTab('Address');
  expect(await field('City').inputValue()).toBe('Vancouver');
  await openTab('Additional');
  expect(await field("employer's name").inputValue()).toBe('McDonald & Sons');
});

test('another account shows its own balances everywhere, and the former one has them again later', async () => {
  await open();
  const { page, press, shown, exchange } = app;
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
    await shown('Trusted person');
  };
  const own = await readTotal();

  await switchTo('Bergeron Holdings');
  expect(await readTotal()).not.toBe(own);
  await page.getByRole('button', { name: /^LTC 80 / }).waitFor();
  exchange.control.fillOrder('Bergeron Holdings');
  await page.getByRole('button', { name: /^LTC 68 / }).waitFor();
  await openTab('Staking');
  await shown('40 SOL');

  await switchTo('grace');
  expect(await readTotal()).toBe(own);
  await page.getByRole('button', { name: /^BTC 0.25 / }).waitFor();
  await openTab('Staking');
  await shown('1.5 ETH');
});

test('whoever owes the yearly review passes it from the banner, and may use the whole app again', async () => {
  app = await openApp({ frozen: true });
  const { page, press, type, shown } = app;
  await signInWithCode(app, 'oscar');
  await shown(/Your profile review is/);
  await press('Continue');
  await type('PHONE NUMBER', '+16045550123');
  for (const tab of ['Personal', 'Address', 'Additional']) {
    await page.getByRole('tab', { name: tab, selected: true }).waitFor();
    await app.pressTwice('Continue');
  }
  await press('What are your net assets?');
  await page.getByRole('radio').last().click();
  await press('Confirm');
  await proveThePhone('oscar', '+16045550123');
  await shown('Thank you!');
  await press('Close');
  await openTab('Settings');
  await shown('Sign Out');
});
