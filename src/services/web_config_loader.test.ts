/** @jest-environment node */

import { startExchange } from 'local_exchange/server';
import { UNCHANGED_RESPONSE } from '@/api/http_client';
import { QOVA_CONFIG } from '@/config/qova_config';
import type { WebConfig } from '@/config/web_config';
import { waitUntil } from '../../test/wait_until';
import { checkMaintenance } from './maintenance';
import { createRestApi } from './rest_api_service';
import { loadWebConfig } from './web_config_loader';

let exchange: Awaited<ReturnType<typeof startExchange>>;
let records: Record<string, string>;
let requests: (string | undefined)[];

const storage = {
  get: async (key: string) => records[key] ?? null,
  set: async (key: string, value: string) => {
    records[key] = value;
  },
};

/** Restarts the app. It uses the records that it stored during the previous run. */
async function start() {
  const { publicApi } = createRestApi(exchange.apiUrl);
  requests = [];
  QOVA_CONFIG.setProducts([]);
  QOVA_CONFIG.setInstruments([]);
  let stored: Promise<void> | undefined;
  const result = await loadWebConfig({
    storage,
    defer: (work) => {
      stored = work();
    },
    fetchConfig: async (hash) => {
      requests.push(hash);
      return (await publicApi.publicGetWebConfig(hash, UNCHANGED_RESPONSE))?.data as WebConfig;
    },
  });
  await stored;
  return result;
}

beforeEach(async () => {
  exchange = await startExchange({ frozen: true });
  records = {};
});
afterEach(() => exchange.stop());

test('fetches the web configuration again only if its hash has changed', async () => {
  expect(await start()).toBe('ready');
  expect(requests).toEqual([undefined]);
  const products = QOVA_CONFIG.getProducts();
  expect(products.length).toBeGreaterThan(10);

  expect(await start()).toBe('ready');
  expect(requests).toEqual([records.original_hash_configs]);
  expect(QOVA_CONFIG.getProducts()).toEqual(products);
  expect(QOVA_CONFIG.getInstruments().every(({ id, instrumentId }) => id === instrumentId)).toBe(true);

  records.original_hash_configs = 'of an older one';
  expect(await start()).toBe('ready');
  expect(requests).toEqual(['of an older one', undefined]);
  expect(records.original_hash_configs).not.toBe('of an older one');
});

test('uses the stored web configuration while the exchange is offline', async () => {
  await start();
  exchange.control.offline(true);
  expect(await start()).toBe('ready');
  expect(QOVA_CONFIG.getProducts().length).toBeGreaterThan(10);

  records.configs = '{"products":'; // incomplete JSON
  expect(await start()).toBe('unreachable');
  exchange.control.offline(false);
  expect(await start()).toBe('ready');
});

test.each([
  [5, 'a stored configuration', 'ready'],
  [15, 'no stored configuration', 'unreachable'],
])('stops waiting for the web configuration after %i seconds if there is %s', async (seconds, _, result) => {
  if (result === 'ready') await start();
  exchange.control.silence('publicGetWebConfig');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  let ended: unknown;
  const starting = start().then((loaded) => {
    ended = loaded;
  });
  await waitUntil(() => requests.length);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 100);
  expect(ended).toBeUndefined();
  await jest.advanceTimersByTimeAsync(200);
  await starting;
  jest.useRealTimers();
  expect(ended).toBe(result);
});

test('remembers that the exchange is closed for maintenance, and reports when the exchange opens again', async () => {
  let isOn = true;
  const check = (isAnswered = true) =>
    checkMaintenance({ storage, flags: { refresh: async () => isAnswered, isOn: () => isOn } });
  expect(await check()).toEqual({ isClosed: true, isOver: false });
  expect(await start()).toBe('maintenance');
  expect(requests).toEqual([]);
  expect(await check(false)).toBeNull();
  isOn = false;
  expect(await check()).toEqual({ isClosed: false, isOver: true });
  expect(await check()).toEqual({ isClosed: false, isOver: false });
  expect(await start()).toBe('ready');
});
