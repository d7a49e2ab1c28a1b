/** @jest-environment node */

import { type Exchange, startExchange } from 'local_exchange/server';
import { WebSocket } from 'ws';
import { createRestApi } from './rest_api_service';
import { GatewayClient } from './web_socket_manager';

let exchange: Exchange;
let rest: ReturnType<typeof createRestApi>;
let gateway: GatewayClient;
const told = { signedOut: jest.fn(), socketSession: jest.fn(), positionChanged: jest.fn() };

beforeAll(async () => {
  exchange = await startExchange({ frozen: true });
});
afterAll(() => exchange.stop());

beforeEach(() => {
  jest.clearAllMocks();
  exchange.control.restore();
  rest = createRestApi(exchange.apiUrl);
  gateway = new GatewayClient(rest, () => new WebSocket(`${exchange.wsHost}/`) as never);
  rest.connectStores(told);
  gateway.connectStores(told);
});
afterEach(() => gateway.reset());

const OMSId = 1;

async function signIn() {
  await new Promise<void>((opened) => gateway.initConnection(opened));
  const { SessionToken, User } = await gateway.request<{ SessionToken: string; User: { AccountId: number } }>(
    'AuthenticateUser',
    { UserName: 'olivia', Password: 'Maple2027!' },
  );
  rest.setSessionAPToken(SessionToken);
  rest.setToken2('');
  const options = { headers: { authorization: 'captcha' } };
  const reply = await rest.authApi.authSignIn({ token: SessionToken } as never, options);
  rest.setToken2(reply?.data.accessToken ?? '');
  await gateway.request('SubscribeAccountEvents', { OMSId, AccountId: User.AccountId });
  return User.AccountId;
}

const marketBuy = (AccountId: number) =>
  gateway.request<{ status: string }>('SendOrder', {
    OMSId,
    AccountId,
    InstrumentId: 1,
    Side: 0,
    OrderType: 1,
    TimeInForce: 1,
    Quantity: '0.01',
  });

const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => 'no failure',
    (failure) => failure,
  );

test('an order whose reply gets lost is not called failed: it can be looked up on the next connection', async () => {
  const AccountId = await signIn();
  const history = () => gateway.request<unknown[]>('GetOrderHistory', { OMSId, AccountId });
  const before = await history();
  exchange.control.silence('SendOrder');
  const order = failureOf(marketBuy(AccountId));
  await gateway.request('GetOpenOrders', { OMSId, AccountId });
  exchange.control.dropSockets();
  expect(await order).toEqual({ isLost: true });

  await signIn();
  expect(await history()).toHaveLength(before.length + 1);
});

test('refusals, an expired token and a lost network look to callers as promised', async () => {
  const { control } = exchange;
  control.accessTokenSeconds(-1);
  await signIn();
  control.restore();
  const user = () => rest.userApi.userGetUserAndVerificationTicket();
  expect(await user()).toMatchObject({ status: 200 });

  control.refuse('GetOpenOrders', 'Busy', { errorCode: '7' });
  control.refuse('userGetUserAndVerificationTicket', 'Closed for today', { status: 503 });
  expect(await failureOf(gateway.request('GetOpenOrders', { OMSId }))).toEqual({ msg: 'Busy', code: 7 });
  expect(await failureOf(user())).toMatchObject({ status: 503, data: { message: 'Closed for today' } });

  control.offline();
  expect(await failureOf(user())).not.toHaveProperty('status');
  expect(told.signedOut).not.toHaveBeenCalled();
  expect(told.socketSession).toHaveBeenLastCalledWith(false);
});
