/*
 * Runs the `useProfile` hook in an empty component and checks which requests it sends, in which
 * order, and what state remains after errors, lost responses or a sign-out. `open` mounts the
 * hook, `change` edits the draft, and `send` saves it and enters the codes. They share `profile`,
 * the result of the latest render, and `sent`, a log filled by spies on the user API. Each test
 * has to call `open` before the other helpers, since they read `profile`.
 */
import { act, waitFor } from '@testing-library/react-native';
import { observer } from 'mobx-react-lite';
import type { UserProfile } from '@/api/records/user';
import { RestApiService } from '@/services/rest_api_service';
import { appStore } from '@/stores';
import { openScreen } from '../../../../test/open_screen';
import { PersonalInformationTab } from './personal_information_tab';
import type { ProfilePart } from './profile_draft';
import { useProfile } from './use_profile';

const app = openScreen({ as: 'oscar' });

/** Requests that save the profile, in the order in which they are sent, and the tab to which each request belongs. */
const TABS = {
  userUpdateOccupation: PersonalInformationTab.additional,
  userUpdateAddress: PersonalInformationTab.contact,
  userPhoneChange: PersonalInformationTab.personal,
  userAnnualInfoCheck: PersonalInformationTab.financial,
};
type Request = keyof typeof TABS;

/**
 * Replaced on each render of the component in `open`, so anything read from it before an `act` can
 * be out of date afterwards.
 */
let profile: ReturnType<typeof useProfile>;
const sent: Request[] = [];
/**
 * Not reset between tests, so that each edit differs from values that earlier edits produced. If
 * the third edit is to the phone, it gives +14165551003.
 */
let edits = 0;

beforeAll(() => {
  const userApi = RestApiService.userApi as Record<Request, (body: never) => Promise<undefined>>;
  for (const name of Object.keys(TABS) as Request[]) {
    // Taken before the spy replaces the method. Looking it up inside the mock would find the mock
    // itself and recurse without end.
    const send = userApi[name].bind(userApi);
    jest.spyOn(userApi, name).mockImplementation((body) => {
      sent.push(name);
      return send(body);
    });
  }
});
beforeEach(() => {
  sent.length = 0;
});

function open(isReview: boolean) {
  // As an observer, the component renders again when the stored user changes, which passes the
  // saved profile to the hook.
  const Opened = observer(() => {
    profile = useProfile(appStore.userStore.userData as UserProfile, isReview);
    return null;
  });
  app.show(<Opened />);
}

function change(part: ProfilePart) {
  edits += 1;
  const { occupation, address } = profile.draft;
  const values = {
    occupation: { occupation: { ...occupation, employerName: `McDonald & Sons ${edits}` } },
    address: { address: { ...address, unit: String(edits) } },
    phone: { phoneNumber: `+1416555${1000 + edits}` },
  };
  act(() => profile.change(part, values[part]));
}

/**
 * Saves the profile. In the yearly review, goes through all tabs first. If the app asks for codes, enters the code that
 * was sent to the phone and the two-factor code.
 */
async function send(isReview = false) {
  // Each step needs its own `act`, because `update` reads the tab of the render it came from.
  // After a failed request the hook is back on the tab of the failed part, so the loop continues
  // from there.
  while (isReview && profile.tab !== PersonalInformationTab.financial)
    await act(async () => profile.update());
  await act(async () => profile.update());
  // The picker opens only when the phone change is next in line. It stays closed if the phone is
  // unchanged or an earlier request has failed.
  if (!profile.picker.isVisible) return;
  await act(() => profile.picker.confirm('sms'));
  const { control } = app.exchange;
  // The code goes to the new number in the draft, not to the one saved in the profile.
  const code = control.mails(profile.draft.phoneNumber)[0]?.code ?? '';
  await act(() => profile.codeSheet.confirm(code, control.code('oscar')));
}

/**
 * Joins the first two arguments of the latest alert, so a test needn't know which of them carries
 * the text.
 */
const getLastAlert = () => app.alert.mock.lastCall?.slice(0, 2).join('');
const waitForAlerts = (times: number) => waitFor(() => expect(app.alert).toHaveBeenCalledTimes(times));

// The requests are listed in the order of `TABS`, which doesn't depend on the order of the edits.
test.each<[mode: 'review' | 'edit', changed: ProfilePart[], requests: Request[]]>([
  ['edit', ['occupation'], ['userUpdateOccupation']],
  ['edit', ['address'], ['userUpdateAddress']],
  ['edit', ['phone'], ['userPhoneChange']],
  [
    'edit',
    ['phone', 'address', 'occupation'],
    ['userUpdateOccupation', 'userUpdateAddress', 'userPhoneChange'],
  ],
  ['review', [], ['userAnnualInfoCheck']],
  ['review', ['address'], ['userUpdateAddress', 'userAnnualInfoCheck']],
  ['review', ['phone', 'address', 'occupation'], Object.keys(TABS) as Request[]],
])(
  'sends only the unsaved parts of the profile again after an error (%s, changed: %j)',
  async (mode, changed, requests) => {
    const isReview = mode === 'review';
    open(isReview);
    changed.forEach(change);
    const { phoneNumber, address, occupation } = profile.draft;

    // Each round refuses the next request in the list. With occupation, address and phone, the
    // first round sends the occupation only, the second the occupation and the address, the third
    // the address and the phone, and the last `send` just the phone.
    for (const request of requests) {
      app.exchange.control.refuse(request, 'Not now');
      await send(isReview);
      app.exchange.control.restore(request);
      expect(profile.isUpdated).toBe(false);
      if (isReview) expect(profile.tab).toBe(TABS[request]);
    }
    await send(isReview);
    // Each request appears twice, once refused and once accepted. A third entry would mean that a
    // saved part was sent again.
    expect(sent).toEqual(requests.flatMap((request) => [request, request]));
    expect(profile).toMatchObject({ isUpdated: true, isChanged: false });
    const { userData } = appStore.userStore;
    expect(userData?.address.unit).toBe(address.unit);
    expect(userData).toMatchObject({
      phoneNumber,
      occupation: { employerName: occupation.employerName },
    });
    // One alert for each refused request, and none for the final attempt.
    await waitForAlerts(requests.length);
  },
);

test('sends all personal data in the yearly review, but income and assets only if the user has changed them', async () => {
  open(true);
  act(() => profile.setFinances({ ...profile.draft.finances, netAssetsValue: 'MORE_THAN_5M' }));
  await send(true);
  // Read from the spy, because `sent` records only the names of requests.
  const [request] = jest.mocked(RestApiService.userApi.userAnnualInfoCheck).mock.lastCall ?? [];
  expect(request).toMatchObject({ firstName: 'Oscar', dob: '1988-04-17', netAssetsValue: 'MORE_THAN_5M' });
  expect(request).not.toHaveProperty('netAnnualIncomeValue');
  expect(request).not.toHaveProperty('code');
});

test('shows the form with the new phone number again if the user cancels its verification in the yearly review', async () => {
  open(true);
  change('phone');
  const { phoneNumber } = profile.draft;
  // One press for each tab: the first three move on to the financial tab, and the fourth starts
  // saving. The phone change is then first in line and waits for its codes.
  for (const _ of Object.keys(TABS)) await act(async () => profile.update());
  expect(profile.picker.isVisible).toBe(true);
  act(() => profile.picker.hide());
  expect(profile).toMatchObject({
    tab: PersonalInformationTab.personal,
    draft: { phoneNumber },
    isChanged: true,
  });
  // The yearly check comes after the phone change, so canceling must hold it back too.
  expect(sent).toEqual([]);
});

test('looks up whether the back end has saved a new phone number if the response is lost', async () => {
  const { control } = app.exchange;
  open(false);
  change('phone');
  // A 502 doesn't tell whether the number was saved. Here the back end still has the old one, so
  // the user sees the general error.
  control.refuse('userPhoneChange', '', { status: 502 });
  await send();
  await waitForAlerts(1);
  expect(getLastAlert()).toBe('Something went wrong. Please try again.');

  // A definite refusal has its own message, which must reach the user.
  control.refuse('userPhoneChange', 'No such code', { errorCode: 'AUTH002' });
  await send();
  await waitForAlerts(2);
  expect(getLastAlert()).toBe('Verification code is not correct');

  control.refuse('userPhoneChange', '', { status: 502 });
  // Gives the back end the new number, as if the change had been saved before the response was
  // lost. The lookup then has to count the attempt as a success.
  control.profile('oscar', { phoneNumber: profile.draft.phoneNumber });
  await send();
  expect(profile.isUpdated).toBe(true);
});

test.each<['review' | 'edit', ProfilePart[]]>([
  ['edit', ['address', 'occupation']],
  ['review', []],
])('shows what the back end has saved if the responses are lost (%s, changed: %j)', async (mode, changed) => {
  // Only the responses are spoiled: the back end still saves, as the checks below confirm.
  for (const request of Object.keys(TABS)) app.exchange.control.garble(request);
  open(mode === 'review');
  changed.forEach(change);
  const { userInfoCheckedAt } = appStore.userStore.userData ?? {};
  await send(mode === 'review');
  expect(profile.isUpdated).toBe(true);
  const { userData } = appStore.userStore;
  expect(userData).toMatchObject({
    address: { unit: profile.draft.address.unit },
    occupation: { employerName: profile.draft.occupation.employerName },
  });
  // The time of the yearly check stays the same after an ordinary edit and changes only after a
  // review.
  expect(userData?.userInfoCheckedAt === userInfoCheckedAt).toBe(mode === 'edit');
});

test('sends nothing if values are missing on several edited tabs, and opens the first of these tabs', async () => {
  open(false);
  change('occupation');
  change('address');
  act(() => profile.change('occupation', { occupation: { ...profile.draft.occupation, jobTitle: '' } }));
  act(() => profile.change('address', { address: { ...profile.draft.address, city: '' } }));
  // The occupation was edited first, but the contact tab comes before the additional tab, so the
  // missing city is reported first.
  await send();
  expect(getLastAlert()).toBe('City is required');
  expect(profile.tab).toBe(PersonalInformationTab.contact);

  act(() => profile.change('address', { address: { ...profile.draft.address, city: 'Québec' } }));
  await send();
  expect(getLastAlert()).toBe('Job title name is required');
  expect(profile.tab).toBe(PersonalInformationTab.additional);

  // The job title is still missing, but the phone number is on an earlier tab and takes
  // precedence.
  act(() => profile.change('phone', { phoneNumber: '+1416' }));
  await send();
  expect(getLastAlert()).toBe('Invalid phone number');
  expect(sent).toEqual([]);
});

test('stops saving the profile when the user signs out, even if a different user signs in at once', async () => {
  open(false);
  change('occupation');
  change('address');
  const held = app.exchange.control.hold('userUpdateOccupation');
  // Not awaited here, because saving can't finish while the first request is held.
  const sending = profile.update();
  app.signOut();
  await app.signIn('olivia');
  // Lets the held request finish only now that the other user is signed in.
  (await held)();
  await act(async () => sending);
  // The address must not follow, since it would be sent in the session of the second user.
  expect(sent).toEqual(['userUpdateOccupation']);
  expect(appStore.userStore.userData?.occupation?.employerName).toBe('Harbour School');
  expect(app.alert).not.toHaveBeenCalled();
});
