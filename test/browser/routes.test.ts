import type { Request } from 'playwright-core';
import type { RouteName, RouteParams } from '@/navigation/routes/route_params';
import { NAVIGATOR, SIGNED_IN, SIGNED_OUT } from '../routes';
import { type App, openApp } from './support/open_app';
import { openRoute } from './support/open_route';
import { signIn } from './support/sign_in';
import { waitUntil } from './support/wait_until';

let app: App;

/** Requests to the back end that have no response yet. */
const requests = new Set<Request>();

async function open() {
  app = await openApp({ frozen: true });
  app.page.on('request', (request) => requests.add(request));
  app.page.on('requestfinished', (request) => requests.delete(request));
  app.page.on('requestfailed', (request) => requests.delete(request));
  await app.waitForText('Get started');
}

/** Time in ms that a screen needs to send its requests, or to render their responses. */
const MOMENT_MS = 100;

/** Waits until the back end and the engine have responded to all requests. */
async function waitForRequests({ page, sent, answered }: App) {
  await page.waitForTimeout(MOMENT_MS);
  await waitUntil(() => !requests.size && sent.length === answered.length);
  await page.waitForTimeout(MOMENT_MS);
}

/** Opens each route, and returns the problems by the names of their routes. */
async function openRoutes(routes: Partial<RouteParams>) {
  const faults: Record<string, string> = {};
  for (const name of Object.keys(routes) as RouteName[]) {
    const visibleRoute = await openRoute(app, name, routes[name]);
    if (visibleRoute !== name && name !== NAVIGATOR) faults[name] = `opens ${visibleRoute} instead`;
    await waitForRequests(app);
    if (await app.page.getByText('Something has gone wrong').count())
      return { ...faults, [name]: 'crashes. The routes after it were not tested.' };
    if (await isPlaceholder(name)) faults[name] = 'has no screen';
    const fault = app.faults.shift();
    if (fault) faults[name] = fault;
  }
  return faults;
}

/** Returns true if a route opens a placeholder, which shows only the route's name. */
const isPlaceholder = (name: string) =>
  app.page
    .getByText(name, { exact: true })
    .evaluateAll(
      (texts, height) =>
        texts.some(({ parentElement: box }) => box?.childElementCount === 1 && box.clientHeight > height / 2),
      app.page.viewportSize()?.height ?? 0,
    );

test('every route for signed-out users opens its screen', async () => {
  await open();
  expect(await openRoutes(SIGNED_OUT)).toEqual({});
});

test('every route for signed-in users opens its screen', async () => {
  await open();
  await signIn(app, 'olivia');
  await app.waitForText('Bitcoin');
  expect(await openRoutes(SIGNED_IN)).toEqual({});
});
