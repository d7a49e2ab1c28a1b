import { TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import { hasTimeInForce, isTrailing, PegPriceType } from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';
import { OrderOption } from '../order_parts/order_option';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'draft' | 'choose'> & {
  /** True to hide the time in force, because there is no room for it while the keyboard is open. */
  isTimeInForceHidden?: boolean;
  /** True to show the peg price above the time in force. */
  isPegFirst?: boolean;
};

const PEGS: { title: TextKey; type: PegPriceType }[] = [
  { title: 'advanced_trading:peg_price_options.last', type: PegPriceType.Last },
  { title: 'advanced_trading:peg_price_options.bid', type: PegPriceType.Bid },
  { title: 'advanced_trading:peg_price_options.ask', type: PegPriceType.Ask },
];

export function OrderChoices({ draft, choose, isTimeInForceHidden, isPegFirst }: Props) {
  const { type, peg, timeInForce } = draft;
  const pegs = isTrailing(type) ? (
    <OrderOption
      title="advanced_trading:peg_price"
      options={PEGS}
      chosen={peg}
      choose={(chosen) => choose({ peg: chosen })}
    />
  ) : null;
  return (
    <>
      {isPegFirst ? pegs : null}
      {hasTimeInForce(type) && !isTimeInForceHidden ? (
        <OrderOption
          title="advanced_trading:exchange_modal.time_in_force.time_in_force"
          options={TIME_IN_FORCE_ITEMS}
          chosen={timeInForce}
          choose={(chosen) => choose({ timeInForce: chosen })}
        />
      ) : null}
      {isPegFirst ? null : pegs}
    </>
  );
}
