import { boolean, number, text } from '../core/fields';
import { TransformApEnum } from '../core/transform_ap_enum';
import { MakerTaker } from './enumerations';

/** Fields that orders and trades have in common. */
export const executionFields = {
  accountId: number('AccountId'),
  fee: number('Fee'),
  feeProductId: number('FeeProductId'),
  tradeId: number('TradeId'),
  instrumentId: number('InstrumentId'),
  value: number('Value'),
  executionId: number('ExecutionId'),
  tradeTimeMS: number('TradeTimeMS'),
  subAccountId: number('SubAccountId'),
  remainingQuantity: number('RemainingQuantity'),
  counterParty: text('CounterParty'),
  orderTradeRevision: number('OrderTradeRevision'),
  direction: text('Direction'),
  isBlockTrade: boolean('IsBlockTrade'),
  orderOriginator: number('OrderOriginator'),
  makerTaker: number('MakerTaker', TransformApEnum(MakerTaker)),
  adapterTradeId: number('AdapterTradeId'),
  counterPartyClientUserId: number('CounterPartyClientUserId'),
  notionalProductId: number('NotionalProductId'),
  notionalRate: number('NotionalRate'),
  notionalValue: number('NotionalValue'),
  notionalHoldAmount: number('NotionalHoldAmount'),
  tradeTime: number('TradeTime'),
};
