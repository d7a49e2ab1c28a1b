import { WebSocketManager } from '@/services/web_socket_manager';
import { FeePreview, type FeeQuote } from './fee_preview';

/** Answers or fails the questions in any order, by the amount that they ask about. */
const pending = new Map<number, { answer: (fee?: number) => void; fail: () => void }>();
jest.spyOn(WebSocketManager, 'request').mockImplementation((_, payload) => {
  const { Amount } = payload as { Amount: number };
  return new Promise((resolve, reject) => {
    pending.set(Amount, { answer: (OrderFee) => resolve({ OrderFee } as never), fail: () => reject({}) });
  });
});

const quote = (Amount: number) => ({ request: { Amount } }) as FeeQuote;

test('the fee is that of the latest question that was answered, and none stays where there is none', async () => {
  const preview = new FeePreview();
  const questions = [1, 2, 3, 4, 5].map((amount) => preview.ask(quote(amount)));
  const settle = async (amount: number, how: 'answer' | 'fail', fee?: number) => {
    pending.get(amount)?.[how](fee);
    await questions[amount - 1];
    return preview.answer?.fee;
  };
  expect(await settle(2, 'answer', 0.2)).toBe('0.2');
  expect(await settle(1, 'answer', 0.1)).toBe('0.2');
  expect(await settle(3, 'fail')).toBeUndefined();
  expect(await settle(4, 'answer', 0)).toBeUndefined();
  preview.clear();
  expect(await settle(5, 'answer', 0.5)).toBeUndefined();
});
