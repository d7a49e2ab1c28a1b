import { TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import { hasTimeInForce, isTrailing, PegPriceType } from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';
import { OrderOption } from '../order_parts/order_option';
import type { TypedOrder } from './use_typed_order';

type Props = Pick<TypedOrder, 'state' | 'edit'> & {
  /** Hides the options for the time in force, because there is no room for them while the keyboard is open. */
  isTimeInForceHidden?: boolean;
};

const PEGS: { title: TextKey; type: PegPriceType }[] = [
  { title: 'advanced_trading:peg_price_options.last', type: PegPriceType.Last },
  { title: 'advanced_trading:peg_price_options.bid', type: PegPriceType.Bid },
  { title: 'advanced_trading:peg_price_options.ask', type: PegPriceType.Ask },
];

export function OrderChoices({ state, edit, isTimeInForceHidden }: Props) {
  const { chosenOrderType, chosenPeg, chosenTimeInForce } = state;
  return (
    <>
      {hasTimeInForce(chosenOrderType) && !isTimeInForceHidden ? (
        <OrderOption
          title="advanced_trading:exchange_modal.time_in_force.time_in_force"
          options={TIME_IN_FORCE_ITEMS}
          chosen={chosenTimeInForce}
          choose={(type) => edit({ chosenTimeInForce: type })}
        />
      ) : null}
      {isTrailing(chosenOrderType) ? (
        <OrderOption
          title="advanced_trading:peg_price"
          options={PEGS}
          chosen={chosenPeg}
          choose={(type) => edit({ chosenPeg: type })}
        />
      ) : null}
    </>
  );
}
