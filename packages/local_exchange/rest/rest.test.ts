/** @jest-environment node */
import WebSocket from 'ws';
import { signatureOf } from '../gateway/sign_in';
import { type Exchange, startExchange } from '../server';

let people = 0;
const captcha = () => ({ authorization: `person ${++people}` });

let exchange: Exchange;
beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
});
afterAll(() => exchange.stop());

// the phone's build of axios finds no network in Node
const http = jest.requireActual('axios/dist/node/axios.cjs').create({ validateStatus: () => true });

async function call(method: string, path: string, data?: object, headers: object = {}) {
  const reply = await http.request({ method, url: `${exchange.apiUrl}v1${path}`, data, headers });
  return { status: reply.status, data: reply.data };
}

/** Asks the trading engine on a socket of its own. */
async function authenticate(payload: object) {
  const socket = new WebSocket(exchange.wsHost);
  await new Promise((done) => socket.once('open', done));
  socket.send(JSON.stringify({ m: 0, i: 2, n: 'AuthenticateUser', o: JSON.stringify(payload) }));
  const frame = await new Promise<string>((done) => socket.once('message', (data) => done(String(data))));
  socket.close();
  return JSON.parse(JSON.parse(frame).o);
}

/** The calls of someone who is signed in, as the app makes them. */
async function signIn(UserName: string, Password: string) {
  const { SessionToken } = await authenticate({ UserName, Password });
  const body = { platform: 'ios', deviceToken: '', token: SessionToken };
  const { data } = await call('POST', '/auth/sign-in', body, captcha());
  const ask = (method: string, path: string, sent?: object) =>
    call(method, path, sent, { authorization: `Bearer ${data.accessToken}` });
  return { ask };
}

test('a newcomer signs up, confirms the address, signs in and enrols a device', async () => {
  const form = {
    countryCode: 'CA',
    email: 'newcomer@example.com',
    firstName: 'Nell',
    lastName: 'Bouchard',
    password: 'Winter2027!',
    username: 'newcomer',
    receiveMarketingEmails: true,
  };
  const refused = await call('POST', '/auth/sign-up', form, { authorization: 'bad' });
  expect(refused).toMatchObject({ status: 400, data: { error: 'Invalid recaptcha' } });
  expect((await call('POST', '/auth/sign-up', form, captcha())).status).toBe(200);
  const again = await call('POST', '/auth/sign-up', { ...form, username: 'newcomer2' }, captcha());
  expect(again).toMatchObject({ status: 400, data: { error: 'User Email already exists.' } });

  const facts = () => call('GET', '/auth/user/newcomer', undefined, captcha());
  expect((await facts()).data).toEqual({ exists: true, closed: false, emailVerified: false });
  const { data: mails } = await http.post(`${exchange.apiUrl}control/mails`, ['newcomer@example.com']);
  const confirm = (given: string) =>
    call('POST', '/auth/verify/email/submit', {
      code: given,
      username: 'newcomer',
      type: 'EMAIL_CONFIRMATION',
    });
  expect((await confirm('wrong')).status).toBe(400);
  expect((await confirm(mails[0].code)).data).toEqual({ accepted: true });
  expect((await facts()).data.emailVerified).toBe(true);

  const { ask } = await signIn('newcomer', form.password);
  const { data: user } = await ask('GET', '/user');
  expect(user).toMatchObject({ firstName: 'Nell', notificationPreferences: { newsletters: true } });

  const { data: key } = await ask('POST', '/user/device-api-keys', { deviceId: 'phone' });
  const [UserID, Nonce] = [String(user.userId), '1700000000000'];
  const Signature = signatureOf(key.apiSecret, Nonce, UserID, key.apiKey);
  const byFinger = () => authenticate({ APIKey: key.apiKey, Signature, UserID, Nonce });
  expect((await byFinger()).Authenticated).toBe(true);
  await ask('DELETE', '/user/device-api-keys/phone');
  expect((await byFinger()).Authenticated).toBe(false);
});

test('records have nulls and a field of their own, which only an address may bring back; the rest stays', async () => {
  const { ask } = await signIn('olivia', 'Maple2027!');
  const { address, occupation } = (await ask('GET', '/user')).data;
  expect(address).toMatchObject({ unit: null, __v: 0 });
  expect(await ask('PATCH', '/user/update-occupation', occupation)).toEqual({
    status: 400,
    data: { error: 'property __v should not exist' },
  });
  expect(await ask('PATCH', '/user/update-address', address)).toMatchObject({ status: 200 });
  await ask('PATCH', '/user/update-address', { unit: '7' });
  expect((await ask('GET', '/user')).data.address).toEqual({ ...address, unit: '7' });
});
