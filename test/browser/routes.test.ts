import type { Request } from 'playwright-core';
import type { RouteName, RouteParams } from '@/navigation/routes/route_params';
import { NAVIGATOR, SIGNED_IN, SIGNED_OUT } from '../routes';
import { type App, openApp } from './support/open_app';
import { openRoute } from './support/open_route';
import { signIn } from './support/sign_in';
import { until } from './support/until';

let app: App;

/** On their way to the back end. */
const requests = new Set<Request>();

async function open() {
  app = await openApp({ frozen: true });
  app.page.on('request', (request) => requests.add(request));
  app.page.on('requestfinished', (request) => requests.delete(request));
  app.page.on('requestfailed', (request) => requests.delete(request));
  await app.shown('Get started');
}

/** For a screen to ask for what it shows, and to draw what came. */
const MOMENT_MS = 100;

/** Settles once nothing is asked for any more. */
async function settle({ page, sent, answered }: App) {
  await page.waitForTimeout(MOMENT_MS);
  await until(() => !requests.size && sent.length === answered.length);
  await page.waitForTimeout(MOMENT_MS);
}

/** What is wrong with each route that doesn't open as it should. */
async function walk(routes: Partial<RouteParams>) {
  const wrong: Record<string, string> = {};
  for (const name of Object.keys(routes) as RouteName[]) {
    const front = await openRoute(app, name, routes[name]);
    if (front !== name && name !== NAVIGATOR) wrong[name] = `leads to ${front}`;
    await settle(app);
    if (await app.page.getByText('Something has gone wrong').count())
      return { ...wrong, [name]: 'crashes, and what follows was not opened' };
    if (await isPlaceholder(name)) wrong[name] = 'has no screen';
    const fault = app.faults.shift();
    if (fault) wrong[name] = fault;
  }
  return wrong;
}

/** It shows the route's name and nothing else. */
const isPlaceholder = (name: string) =>
  app.page
    .getByText(name, { exact: true })
    .evaluateAll(
      (texts, height) =>
        texts.some(({ parentElement: box }) => box?.childElementCount === 1 && box.clientHeight > height / 2),
      app.page.viewportSize()?.height ?? 0,
    );

test('every route of somebody signed out has its screen', async () => {
  await open();
  expect(await walk(SIGNED_OUT)).toEqual({});
});

test('every route of a customer has its screen', async () => {
  await open();
  await signIn(app, 'olivia');
  await app.shown('Bitcoin');
  expect(await walk(SIGNED_IN)).toEqual({});
});
