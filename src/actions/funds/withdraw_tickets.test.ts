import { WebSocketManager } from '@/services/web_socket_manager';
import type { AppStore } from '@/stores/app_store';
import { fetchWithdrawTickets } from './withdraw_tickets';

const appStore = { authStore: { isSocketSessionConnected: true } } as AppStore;

test('loads thousands of withdrawals before the two-factor code expires', async () => {
  const tickets = Array.from({ length: 3000 }, (_, TicketNumber) => ({ TicketNumber }));
  let replies: (() => void)[] = [];
  jest.spyOn(WebSocketManager, 'request').mockImplementation((_, payload) => {
    const { startIndex, limit } = payload as { startIndex: number; limit: number };
    return new Promise((resolve) => {
      replies.push(() => resolve(tickets.slice(startIndex, startIndex + limit) as never));
    });
  });

  let loaded: unknown;
  void fetchWithdrawTickets(appStore, 1, 2).then((list) => {
    loaded = list;
  });
  let waits = 0;
  for (; !loaded; waits++) {
    const arrived = replies;
    replies = [];
    for (const reply of arrived) reply();
    await new Promise(setImmediate);
  }
  expect(loaded).toEqual(tickets);
  expect(waits).toBeLessThan(20);
});
