import type {
  EngineDepositTicket,
  EngineLedgerEntry,
  EngineWithdrawTicket,
} from '@/services/trading/engine_tickets';
import { depositRow, transactionRow, withdrawRow } from './rows';

test.each([
  ['{"TXId":"0xabc"}', '0xabc'],
  [{ TXId: 77 }, '77'],
  ['{"TXId":null}', ''],
  ['{}', ''],
  ['null', ''],
  ['no JSON', ''],
  [undefined, ''],
])('a deposit that came with %p has the transaction "%s"', (DepositInfo, txId) => {
  expect(depositRow({ DepositInfo } as EngineDepositTicket).txId).toBe(txId);
});

test.each([
  ['Pending2Fa', 'Confirm Email', true],
  ['Confirmed2Fa', 'Processing', false],
  ['SomethingNew', '', false],
])('a withdrawal in the state %s reads "%s"', (Status, status, possibilityRemove) => {
  const ticket = { Status, RequestCode: 'a' } as EngineWithdrawTicket;
  expect(withdrawRow(ticket)).toMatchObject({ status, possibilityRemove });
});

test('a withdrawal names its own asset when the app no longer knows it', () => {
  const ticket = {
    AssetId: 999,
    AssetName: 'OLD',
    WithdrawTransactionDetails: '{"ExternalAddress":"ana.near"}',
  };
  expect(withdrawRow(ticket as EngineWithdrawTicket)).toMatchObject({ name: 'OLD', address: 'ana.near' });
});

test.each([
  [{ DR: 0, CR: 5 }, 5, true],
  [{ DR: 3, CR: 0 }, 3, false],
])('an entry of %p', (amounts, quantity, balanceIncremented) => {
  expect(transactionRow(amounts as EngineLedgerEntry)).toMatchObject({ quantity, balanceIncremented });
});
