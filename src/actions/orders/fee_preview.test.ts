import { WebSocketManager } from '@/services/web_socket_manager';
import { FeePreview, type FeeQuote } from './fee_preview';

/** Pending fee requests by amount. The test replies to them in any order. */
const pending = new Map<number, { reply: (fee?: number) => void; fail: () => void }>();
jest.spyOn(WebSocketManager, 'request').mockImplementation((_, payload) => {
  const { Amount } = payload as { Amount: number };
  return new Promise((resolve, reject) => {
    pending.set(Amount, { reply: (OrderFee) => resolve({ OrderFee } as never), fail: () => reject({}) });
  });
});

const quote = (Amount: number) => ({ request: { Amount } }) as FeeQuote;

test('ignores outdated replies to fee requests', async () => {
  const preview = new FeePreview();
  const requests = [1, 2, 3, 4, 5].map((amount) => preview.load(quote(amount)));
  const settle = async (amount: number, how: 'reply' | 'fail', fee?: number) => {
    pending.get(amount)?.[how](fee);
    await requests[amount - 1];
    return preview.result?.fee;
  };
  expect(await settle(2, 'reply', 0.2)).toBe('0.2');
  expect(await settle(1, 'reply', 0.1)).toBe('0.2');
  expect(await settle(3, 'fail')).toBeUndefined();
  expect(await settle(4, 'reply', 0)).toBeUndefined(); // a fee of 0 isn't shown
  preview.clear();
  expect(await settle(5, 'reply', 0.5)).toBeUndefined();
});
