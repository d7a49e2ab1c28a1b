/*
 * Renders the address book page and drives it as a user would, through visible texts, labels and
 * accessibility actions. The tests then compare what the page shows, which alerts appeared and
 * where it navigated with what the back end holds, read through `book`. `app.exchange.control`
 * makes single requests fail, hang or lose their answer, and `restore` lifts this again. Most
 * tests begin with `open`, which waits for loaded rows. Those that disturb the first loading call
 * `app.show` themselves and wait for a text of their own.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { sortingAddresses } from './address_book';
import { Contacts } from './contacts';

/**
 * The tests share this object. Some compare the complete list of alerts or expect no navigation at
 * all, so they rely on starting with neither.
 */
const app = openScreen({
  as: 'ruby',
});

/**
 * `getByRole` throws unless exactly one button has this name, so each press also checks that the
 * button is there.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Asks the API rather than the page, so an expectation on it proves that a change was really
 * saved. A response without data counts as an empty book.
 */
const book = async () => (await RestApiService.cryptoAddressesApi.cryptoAddressesGet())?.data ?? [];

/** Options for finding elements of the contact list while a sheet covers them. */
const BELOW = { includeHiddenElements: true };

/**
 * The awaited text belongs to a bank account's row, so it needs both the contacts and the bank
 * accounts. Tests in which either of them fails to load can't use this function.
 */
async function open() {
  app.show(<Contacts />);
  await screen.findByText('Savings at the bank'); // Bank accounts are loaded by a separate request.
}

/** Opens the form for a new bitcoin contact and fills it in, but doesn't save the contact. */
function fillIn(name: string, address: string) {
  press('Add new contact');
  type('Name', name);
  type('Address', address);
}

test('opens the send page for the address of a crypto-asset, but not for a bank account', async () => {
  await open();
  // The pattern is case-sensitive, so only Alice and Dave are favourites; the other two get
  // `undefined` instead of `false`. Alphabetical order without regard to case would give Alice,
  // bob, carol, Dave, so Dave's place before bob comes from being a favourite.
  const names = sortingAddresses(
    ['bob', 'Alice', 'carol', 'Dave'].map(
      (name) => ({ name, favourite: /[AD]/.test(name) || undefined }) as never,
    ),
  ).map(({ name }) => name);
  expect(names).toEqual(['Alice', 'Dave', 'bob', 'carol']); // favourites come first, and names are sorted

  // The bank account has to be pressed first: once the second press has navigated, "not called"
  // could no longer be checked.
  fireEvent.press(screen.getByText('Myself'));
  expect(app.navigation.navigate).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('another exchange'));
  // Apart from the balance, which depends on the user's account, the parameters are compared
  // exactly, so an additional one with a value fails the test.
  expect(app.navigation.navigate).toHaveBeenCalledWith('SendReceive', {
    active: 'XRP',
    activeTabIndex: 1,
    balance: expect.any(Number),
    providerId: 40,
    defaultAddress: 'rPT1Sjq2YGrBMTttX4GZHjKu9dyfzbpAYe',
    defaultTag: '31415926',
  });
});

test('shows that the address book is empty if its only contact belongs to an unknown product', async () => {
  const unknown = { _id: 'unknown', productId: 999, address: 'unknown' };
  // Replaces one answer only; later requests reach the real method again. `open` would not do
  // here, because the bank account it waits for isn't in this book.
  jest
    .spyOn(RestApiService.cryptoAddressesApi, 'cryptoAddressesGet')
    .mockResolvedValueOnce({ data: [unknown] } as never);
  app.show(<Contacts />);
  await screen.findByText('Addresses not found');
});

test('allows marking a bank account in the address book as a favourite, but not opening or editing it', async () => {
  await open();
  // A row without a `send` handler must not present itself as a button, so the row is found by its
  // text below.
  expect(screen.queryByRole('button', { name: /Myself/ })).toBeNull();
  const choose = (actionName: string) =>
    fireEvent(screen.getByText('Myself'), 'accessibilityAction', { nativeEvent: { actionName } });
  // The page passes no `edit` for a bank account, so this action must have no effect. The
  // favourite action after it shows that the row does react to actions it supports.
  choose('common:edit');
  expect(screen.queryByRole('dialog')).toBeNull();
  choose('contacts:favourite');
  // The change is sent in the background, so the back end is asked repeatedly until it has it.
  await waitFor(async () =>
    expect(await book()).toContainEqual(expect.objectContaining({ name: 'Myself', favourite: true })),
  );
});

test('asks for the missing network of a contact before opening the send page', async () => {
  await open();
  // This contact has no `accountProviderId`, which makes the page open the contact's sheet instead
  // of navigating.
  fireEvent.press(screen.getByText('Paper wallet'));
  expect(app.navigation.navigate).not.toHaveBeenCalled();
  // A function, because the button is looked up twice: while it is disabled, and again after a
  // network has been chosen.
  const save = () => screen.getByRole('button', { name: 'Edit address' });
  expect(save()).toBeDisabled();
  fireEvent.press(screen.getByRole('button', { name: /^Provider/i }));
  fireEvent.press(screen.getByRole('radio', { name: 'Polygon' }));
  fireEvent.press(save());
  fireEvent.press(await screen.findByRole('button', { name: 'Send USDC' }));
  // Takes the network from the saved contact, not from the form. The same id must then reach the
  // send page. The check for a number above 0 matters because the page treats both `undefined` and
  // 0 as a missing network.
  const { accountProviderId } = (await book()).find(({ name }) => name === 'Paper wallet') ?? {};
  expect(accountProviderId).toBeGreaterThan(0);
  expect(app.navigation.navigate).toHaveBeenCalledWith(
    'SendReceive',
    expect.objectContaining({ active: 'USDC', providerId: accountProviderId }),
  );
});

test("keeps a contact's picture when the user changes the name", async () => {
  const icon = 'data:image/png;base64,iVBORw0KGgo=';
  const { cryptoAddressesApi } = RestApiService;
  // Borrows the network and asset of an existing contact, so that the new one is valid. The zeros
  // only satisfy the types if the book were empty.
  const [known] = await book();
  const { accountProviderId = 0, productId = 0 } = known ?? {};
  const address = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
  // The contact has to exist before the page is opened, since the page loads the book when it is
  // shown.
  await cryptoAddressesApi.cryptoAddressesCreate({
    accountProviderId,
    productId,
    address,
    name: 'Ada',
    icon,
  });
  await open();
  screen.getByText('Ethereum'); // the contact without a name is listed with the name of its asset

  const row = screen.getByRole('button', { name: /Ada/ });
  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'common:edit' } });
  type('Name', 'Ada L.');
  press('Edit address');
  await screen.findByText('Send ETH');
  // The picture was sent as a data URI, but the back end returns the address of a stored picture,
  // so only the path can be compared.
  expect(await book()).toContainEqual(
    expect.objectContaining({ name: 'Ada L.', imageUrl: expect.stringContaining('/web/pictures/') }),
  );
});

test("lists the contacts even if the bank accounts can't be loaded", async () => {
  // Must come before the page is shown, because the page requests the bank accounts straight away.
  app.exchange.control.refuse('bankAccountsGet');
  app.show(<Contacts />);
  await screen.findByText('Étienne');
});

test("shows an error if the contacts can't be loaded", async () => {
  const { control } = app.exchange;
  control.refuse('cryptoAddressesGet', 'Closed for an hour');
  app.show(<Contacts />);
  await screen.findByText('Closed for an hour');
  // A failed request must not look like an empty book. The page keeps the two apart by leaving
  // `book` undefined until it has loaded.
  expect(screen.queryByText('Addresses not found')).toBeNull();

  // The refusal lasts until it is lifted, so without this line the retry would fail too.
  control.restore('cryptoAddressesGet');
  press('Try again');
  await screen.findByText('Étienne');
});

test('allows the user to close the contact form while a contact is being saved, and to open an empty form for another contact', async () => {
  await open();
  // Resolves to a function that lets the request go on. It can't be awaited yet, because the
  // request is sent only when the form is submitted below.
  const held = app.exchange.control.hold('cryptoAddressesCreate');
  fillIn('Late', 'bc1qxy2kgdygjrsqtzq2n0yrf2493p83kkfjhx0wlh');
  press('Create new address');
  press('Close');
  await waitFor(() => expect(screen.queryByRole('dialog')).not.toBeOnTheScreen());
  press('Add new contact');
  // Releases the first request only now that the second form is open. The first sheet had number 1
  // and this one has number 2, so the late answer belongs to a form that has been replaced.
  (await act(() => held))();
  // The contact list now shows the saved contact "Late". The form for the next contact must stay empty.
  await screen.findByText('Late', BELOW);
  expect(screen.getByLabelText('Name').props.value).toBe('');
  screen.getByRole('button', { name: 'Create new address' });
});

test('allows the user to retry a failed whitelisting without creating a second contact', async () => {
  await open();
  const { control } = app.exchange;
  // Creating and whitelisting are separate requests. Only the second one fails, so the contact
  // already exists when the alert appears.
  control.refuse('cryptoAddressesWhitelist', 'Not now');
  fillIn('Vault', '1BoatSLRHtKNngkdXEeobR76b53LETtpyT');
  fireEvent.press(screen.getByRole('switch', { name: 'Whitelist' }));
  press('Create new address');
  await waitFor(() => expect(app.getAlerts()).toEqual(['Not now']));
  // The contact is in the list although the form is still open, which shows that the list was
  // reloaded after the partial success.
  await screen.findByText('Vault', BELOW);

  control.restore();
  // Changing the name before the retry shows that the retry updates the saved contact, and doesn't
  // just skip the creation.
  type('Name', 'Cold vault');
  press('Create new address');
  await screen.findByText('Send BTC');
  // The pattern matches both "Vault" and "Cold vault", so a duplicate under either name would give
  // two entries and fail.
  expect((await book()).filter(({ name = '' }) => /vault/i.test(name))).toEqual([
    expect.objectContaining({ name: 'Cold vault', whitelistedStatus: 'AWAITING_FIRST_WITHDRAWAL' }),
  ]);
});

/** Simulates a lost response: the back end saves the next new contact, but the request fails. */
function loseAnswer() {
  const { cryptoAddressesApi } = RestApiService;
  // Taken before the spy replaces the method, so that the replacement can still reach the back
  // end. It is bound because it is called without its object.
  const create = cryptoAddressesApi.cryptoAddressesCreate.bind(cryptoAddressesApi);
  return jest.spyOn(cryptoAddressesApi, 'cryptoAddressesCreate').mockImplementationOnce(async (request) => {
    await create(request);
    throw new Error('Network Error');
  });
}

// The first item of each row completes the test's title. The second decides whether reading the
// address book fails as well, right after the lost response.
test.each([
  ['finds the contact in the address book', false],
  ["finds the contact when the user retries, if the address book can't be loaded at first", true],
])("doesn't create a contact a second time after a lost response: %s", async (_, isReadingRefused) => {
  await open();
  const { control } = app.exchange;
  const create = loseAnswer();
  // Each case has its own name and address, so a contact left by one can't be counted in the
  // other.
  const name = isReadingRefused ? 'Unsure' : 'Lost';
  fillIn(
    name,
    isReadingRefused ? '1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa' : '3J98t1WpEZ73CNmQviecrnyiWrnqRhWNLy',
  );
  fireEvent.press(screen.getByRole('switch', { name: 'Whitelist' }));
  // Set only after the page has loaded, since `open` needs this request too.
  if (isReadingRefused) control.refuse('cryptoAddressesGet');
  press('Create new address');
  if (isReadingRefused) {
    await waitFor(() => expect(app.getAlerts()).toEqual([expect.stringMatching(/may have been saved/)]));
    control.restore();
    press('Create new address');
  }
  await screen.findByText('Send BTC');
  // In the second case the button was pressed twice, yet the creation must have been requested
  // once.
  expect(create).toHaveBeenCalledTimes(1);
  // The status shows that saving went on to the whitelisting after the contact had been found.
  expect((await book()).filter((one) => one.name === name)).toEqual([
    expect.objectContaining({ whitelistedStatus: 'AWAITING_FIRST_WITHDRAWAL' }),
  ]);
  // The spy sits on an API object shared with the other tests, so it has to be removed here.
  create.mockRestore();
});

test('shows that a contact was edited and is no longer whitelisted, even if the responses were lost', async () => {
  await open();
  const { control } = app.exchange;
  // Looks up the row each time, because the list is rendered again after the first change.
  const edit = async () => {
    const row = await screen.findByRole('button', { name: /Hardware wallet/ });
    fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'common:edit' } });
  };
  control.garble('cryptoAddressesUnwhitelist');
  await edit();
  press('Revoke whitelisting');
  await app.pressAlert(1);
  // Only the last alert counts, as the question confirmed just before is in the list too.
  await waitFor(() => expect(app.getAlerts().at(-1)).toBe('Address is not whitelisted anymore'));

  control.garble('cryptoAddressesUpdate');
  await edit();
  type('Name', 'Safe');
  press('Edit address');
  await screen.findByText(/has been\s+edited/);
  // The new name appears in the message that the contact has been edited, and in the contact list.
  expect(screen.getAllByText('Safe', BELOW)).toHaveLength(2);
});

test("removes the destination tag from a contact and from the send page when the user changes the contact's asset", async () => {
  await open();
  const row = screen.getByRole('button', { name: /another exchange/ });
  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'common:edit' } });
  // Makes sure that there is a tag to lose; otherwise the checks at the end would prove nothing.
  expect(screen.getByLabelText('Destination tag').props.value).toBe('31415926');
  fireEvent.press(screen.getByRole('button', { name: /^Currency/i }));
  fireEvent.press(screen.getByRole('radio', { name: 'Litecoin (LTC)' }));
  type('Address', 'LVqkTUFHKx49pq6TpdGNP3hPktoamyQPL8');
  press('Edit address');
  fireEvent.press(await screen.findByRole('button', { name: 'Send LTC' }));
  expect(app.navigation.navigate).toHaveBeenCalledWith(
    'SendReceive',
    expect.objectContaining({ active: 'LTC', defaultTag: undefined }),
  );
  expect((await book()).find(({ name }) => name === 'another exchange')?.tag).toBeUndefined();
});

test('asks the user to enable two-factor codes before changing contacts or sending crypto to them', async () => {
  await open();
  // Switched off after loading, so the page must read the setting when something is pressed. `act`
  // lets the observing components render again.
  act(() => appStore.authStore.setIs2FARequired(false));
  press('Add new contact');
  fireEvent.press(screen.getByText('Étienne'));
  const row = screen.getByRole('button', { name: /Étienne/ });
  for (const actionName of ['contacts:favourite', 'common:edit', 'common:delete'])
    fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName } });
  // One alert for the add button, one for pressing the contact and three for the actions make
  // five.
  expect(app.getAlerts()).toEqual(Array(5).fill('You need to enable 2FA for that.'));
  expect(screen.queryByRole('dialog')).toBeNull();
  expect(app.navigation.navigate).not.toHaveBeenCalled();
  expect(await book()).toContainEqual(expect.objectContaining({ name: 'Étienne', favourite: false }));

  // Comes after the check that nothing navigated, because accepting the alert itself navigates.
  await app.pressAlert(1);
  expect(app.navigation.navigate).toHaveBeenCalledWith('Settings');
});
