import { type App, openApp } from './support/open_app';
import { until } from './support/until';

let app: App;

const countOf = (names: string[], wanted: string) => names.filter((name) => name === wanted).length;
/** A session stands once the engine has answered. */
const sessions = () => countOf(app.answered, 'WebAuthenticateUser');

test('the app starts signed out and connected, and comes back by itself after a lost connection', async () => {
  app = await openApp({ frozen: true });
  await app.shown('Get started');
  await until(() => sessions() === 1);
  app.exchange.control.dropSockets();
  await until(() => sessions() === 2);
  await app.shown('Get started');
});

test('half an hour later the next look at the app ends the session and opens a new one', async () => {
  app = await openApp({ frozen: true });
  await app.shown('Get started');
  await until(() => sessions() === 1);
  await app.page.clock.install();
  await app.leave();
  await app.page.clock.fastForward('31:00');
  await app.comeBack();
  await until(() => countOf(app.sent, 'Logout') === 1 && sessions() === 2);
});

test('a maintenance takes the place of the app when it is next looked at, and its end brings it back', async () => {
  app = await openApp({ frozen: true });
  await app.shown('Get started');
  await app.page.clock.install();
  app.exchange.control.maintenance(true);
  await app.leave();
  await app.page.clock.fastForward('10:00'); // flags may be six minutes old
  await app.comeBack();
  await app.shown('be back soon');

  app.exchange.control.maintenance(false);
  await app.leave();
  await app.page.clock.fastForward('10:00');
  await app.comeBack();
  await app.shown('Get started');
});

test('without the exchange the app says so, and a press tries again', async () => {
  app = await openApp({ frozen: true, prepare: ({ control }) => control.offline(true) });
  await app.shown('can’t be reached');
  app.exchange.control.offline(false);
  await app.press('Try again');
  await app.shown('Get started');
});
