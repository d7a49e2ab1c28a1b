import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { untilRead } from './until_read';

const appStore = {
  authStore: { isSocketSessionConnected: true },
  isActive: () => true,
} as unknown as AppStore;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what the engine refuses is read again until it is there, and not beside the next session', async () => {
  const read = jest.fn().mockRejectedValueOnce({}).mockResolvedValueOnce('level').mockRejectedValue({});
  const first = untilRead(appStore, 1, read);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await first).toBe('level');

  const second = untilRead(appStore, 1, read);
  await jest.advanceTimersByTimeAsync(1000);
  WebSocketManager.wS = {} as WebSocket; // the line was lost, and another has its session by now
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await second).toBeUndefined();
  expect(read).toHaveBeenCalledTimes(3);
});
