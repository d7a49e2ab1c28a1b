/*
 * Checks the row mappers with partial engine records that are cast to the full types. Fields left
 * out are undefined at run time, so the mappers must cope without them.
 */
import type {
  EngineDepositTicket,
  EngineLedgerEntry,
  EngineWithdrawTicket,
} from '@/services/trading/engine_tickets';
import { toDepositRow, toTransactionRow, toWithdrawalRow } from './rows';

// The details may be JSON text or an object. The number 77 becomes the string "77"; null, absent
// or unparsable details give an empty string instead of an error.
test.each([
  ['0xabc', '{"TXId":"0xabc"}'],
  ['77', { TXId: 77 }],
  ['', '{"TXId":null}'],
  ['', '{}'],
  ['', 'null'],
  ['', 'no JSON'],
  ['', undefined],
])('finds the transaction id "%s" in the deposit details %p', (txId, DepositInfo) => {
  expect(toDepositRow({ DepositInfo } as EngineDepositTicket).txId).toBe(txId);
});

test.each([
  ['Pending2Fa', 'Confirm Email', true],
  ['Confirmed2Fa', 'Processing', false],
  ['SomethingNew', '', false],
])('shows a withdrawal in the engine state %s with the status "%s"', (Status, status, possibilityRemove) => {
  // `RequestCode` is set in all three cases, so the expected removal flag depends on the state
  // alone.
  const ticket = { Status, RequestCode: 'a' } as EngineWithdrawTicket;
  expect(toWithdrawalRow(ticket)).toMatchObject({ status, possibilityRemove });
});

// Needs product 999 to be absent from the configuration.
test('shows the asset name from the withdrawal record if the asset is no longer configured', () => {
  const ticket = {
    AssetId: 999,
    AssetName: 'OLD',
    WithdrawTransactionDetails: '{"ExternalAddress":"ana.near"}',
  };
  expect(toWithdrawalRow(ticket as EngineWithdrawTicket)).toMatchObject({ name: 'OLD', address: 'ana.near' });
});

test.each([
  [{ DR: 0, CR: 5 }, 5, true],
  [{ DR: 3, CR: 0 }, 3, false],
])(
  'shows the amount of a ledger entry, and whether the balance increased: entry %p, amount %d, increased %p',
  (amounts, quantity, balanceIncremented) => {
    expect(toTransactionRow(amounts as EngineLedgerEntry)).toMatchObject({ quantity, balanceIncremented });
  },
);
