/** @jest-environment node */
import WebSocket from 'ws';
import { createSignature } from '../gateway/sign_in';
import { type Exchange, startExchange } from '../server';

/**
 * The counter gives each request a captcha value of its own: `person 1`, `person 2` and so on.
 */
let captchaCount = 0;
const captcha = () => ({ authorization: `person ${++captchaCount}` });

let exchange: Exchange;
beforeAll(async () => {
  // All tests in this file share one exchange, so users and changes made by one test are still
  // there for the next.
  exchange = await startExchange({ frozen: true });
});
afterAll(() => exchange.stop());

// Loads the Node.js build of axios. Jest's default is the phone build, which can't send requests in Node.js.
const http = jest.requireActual('axios/dist/node/axios.cjs').create({ validateStatus: () => true });

/**
 * Resolves for error statuses as well, because `validateStatus` accepts all of them. Tests can
 * thus compare a refusal's status and body without catching anything.
 */
async function call(method: string, path: string, data?: object, headers: object = {}) {
  const reply = await http.request({ method, url: `${exchange.apiUrl}v1${path}`, data, headers });
  return { status: reply.status, data: reply.data };
}

/** Opens a socket, signs in to the trading engine, and returns the engine's reply. */
async function authenticate(payload: object) {
  const socket = new WebSocket(exchange.wsHost);
  // Sending before the socket is open would throw an error.
  await new Promise((done) => socket.once('open', done));
  // The payload is a JSON string inside the JSON frame, which is why the reply below is parsed
  // twice.
  socket.send(JSON.stringify({ m: 0, i: 2, n: 'AuthenticateUser', o: JSON.stringify(payload) }));
  // Only the first message is read, so this relies on the engine sending nothing before its reply.
  const frame = await new Promise<string>((done) => socket.once('message', (data) => done(String(data))));
  socket.close();
  return JSON.parse(JSON.parse(frame).o);
}

/**
 * Signs in to the trading engine and the REST API. Returns a function that sends REST requests with the access token.
 */
async function signIn(UserName: string, Password: string) {
  // The order is fixed: the engine's session token is what the REST API exchanges for an access
  // token.
  const { SessionToken } = await authenticate({ UserName, Password });
  const body = { platform: 'ios', deviceToken: '', token: SessionToken };
  const { data } = await call('POST', '/auth/sign-in', body, captcha());
  const request = (method: string, path: string, body?: object) =>
    call(method, path, body, { authorization: `Bearer ${data.accessToken}` });
  return { request };
}

test('lets a new user sign up, confirm the email address, sign in, and register a device for sign-in without a password', async () => {
  const form = {
    countryCode: 'CA',
    email: 'newcomer@example.com',
    firstName: 'Nell',
    lastName: 'Bouchard',
    password: 'Winter2027!',
    username: 'newcomer',
    receiveMarketingEmails: true,
  };
  // The refused attempt must not create the user, or the same form would fail as a duplicate in
  // the next step.
  const refused = await call('POST', '/auth/sign-up', form, { authorization: 'bad' });
  expect(refused).toMatchObject({ status: 400, data: { error: 'Invalid recaptcha' } });
  expect((await call('POST', '/auth/sign-up', form, captcha())).status).toBe(200);
  // Only the username differs here, so the refusal can come from nothing but the repeated email
  // address.
  const repeated = await call('POST', '/auth/sign-up', { ...form, username: 'newcomer2' }, captcha());
  expect(repeated).toMatchObject({ status: 400, data: { error: 'User Email already exists.' } });

  const getPublicInfo = () => call('GET', '/auth/user/newcomer', undefined, captcha());
  expect((await getPublicInfo()).data).toEqual({ exists: true, closed: false, emailVerified: false });
  // The test reads the confirmation code from the mails that the exchange has recorded for this
  // address, since no real mail arrives.
  const { data: mails } = await http.post(`${exchange.apiUrl}control/mails`, ['newcomer@example.com']);
  const confirm = (enteredCode: string) =>
    call('POST', '/auth/verify/email/submit', {
      code: enteredCode,
      username: 'newcomer',
      type: 'EMAIL_CONFIRMATION',
    });
  // A wrong code must not use up the right one, which is entered next.
  expect((await confirm('wrong')).status).toBe(400);
  expect((await confirm(mails[0].code)).data).toEqual({ accepted: true });
  expect((await getPublicInfo()).data.emailVerified).toBe(true);

  const { request } = await signIn('newcomer', form.password);
  const { data: user } = await request('GET', '/user');
  // `newsletters` is true because the form agreed to marketing emails.
  expect(user).toMatchObject({ firstName: 'Nell', notificationPreferences: { newsletters: true } });

  const { data: key } = await request('POST', '/user/device-api-keys', { deviceId: 'phone' });
  const [UserID, Nonce] = [String(user.userId), '1700000000000'];
  // The signature covers the nonce, the user id and the key, so these must be the same strings
  // that are sent along with it.
  const Signature = createSignature(key.apiSecret, Nonce, UserID, key.apiKey);
  const signInWithDevice = () => authenticate({ APIKey: key.apiKey, Signature, UserID, Nonce });
  expect((await signInWithDevice()).Authenticated).toBe(true);
  // Deleting the device must make its key useless. The second sign-in sends exactly what succeeded
  // before.
  await request('DELETE', '/user/device-api-keys/phone');
  expect((await signInWithDevice()).Authenticated).toBe(false);
});

test("accepts an updated address that contains the database's internal field `__v`", async () => {
  const { request } = await signIn('olivia', 'Maple2027!');
  // Both records are sent back just as they were received, including `__v`. The address must be
  // accepted that way, while the occupation is refused for the same field.
  const { address, occupation } = (await request('GET', '/user')).data;
  expect(address).toMatchObject({ unit: null, __v: 0 });
  expect(await request('PATCH', '/user/update-occupation', occupation)).toEqual({
    status: 400,
    data: { error: 'property __v should not exist' },
  });
  expect(await request('PATCH', '/user/update-address', address)).toMatchObject({ status: 200 });
  // An update to one field must not change the rest of the address.
  await request('PATCH', '/user/update-address', { unit: '7' });
  // `unit` was null at first, so this shows that the new value was stored and that the other
  // fields, even `__v`, stayed as they were.
  expect((await request('GET', '/user')).data.address).toEqual({ ...address, unit: '7' });
});
