/*
 * Connects the state of a trade with the process of ordering it. `useTrade` supplies the pair, the
 * user's draft and a view calculated from it; `useOrder` receives that same trade and supplies the
 * button's action, the confirmation and the limit sheet. Edits go up through `enter`,
 * `chooseSide`, `chooseShare` and `chooseAsset`, and come back as new props for the parts below.
 * As a MobX observer, the screen renders again when an observable that it read during rendering
 * changes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CurrencyChoosingModal } from '@/components/modals/currency_choosing_modal/currency_choosing_modal';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { scaleHeight } from '@/platform/scale';
import { getInstrumentDecimals, getTotalDecimals } from '@/services/trading/decimals';
import { OrderType } from '@/services/trading/order_vocabulary';
import { InvestmentLimit } from '../investment_limit';
import { OrderConfirmation } from '../order_confirmation/order_confirmation';
import { BalanceLine } from './balance_line';
import { TradeAmount } from './trade_amount';
import { TradeFooter } from './trade_footer';
import { TradeHeader } from './trade_header';
import { useLowerField } from './use_lower_field';
import { useOrder } from './use_order';
import { useTrade } from './use_trade';

/** Screen on which the user buys or sells a crypto-asset at the market price, in a few taps. */
export const SimpleTrading = observer(() => {
  const trading = useTrade();
  // The draft holds what the user entered, the view what follows from it at current prices. Fields
  // show `view.fields`, whereas the confirmation shows `view.order.size`, the quantity to be
  // ordered.
  const { pair, draft, view, enter } = trading;
  // Also passed to `useOrder`, so that a confirmation doesn't open over the asset chooser when a
  // fee arrives late.
  const [isChoosing, setChoosing] = useState(false);
  const order = useOrder(trading, isChoosing);
  // Texts for the confirmation. Until they exist, the confirmation isn't mounted at all;
  // afterwards `isConfirming` decides whether it is visible.
  const { preview } = order;
  // `scroll` goes to the scrolling wrapper and the rest to the total's field, so that the hook can
  // link that field's focus to the scroll position.
  const { scroll, ...lowerField } = useLowerField();
  // Undefined if the pair has no market, in which case the field gets no limit on decimals from
  // here.
  const decimals = getInstrumentDecimals(pair.instrument)?.quantityDecimals;

  return (
    <KeyboardWrapper>
      <BaseWrapper
        bounces={false}
        refProp={scroll}
        header={<TradeHeader isModal={trading.isModal} side={draft.side} choose={trading.chooseSide} />}
        contentContainerStyle={styles.content}
      >
        <TradeAmount
          symbol={pair.asset.symbol}
          value={view.fields.size}
          decimals={decimals}
          onChange={(size) => enter('size', size)}
          onPressSymbol={() => setChoosing(true)}
          hint={view.hint}
        />
        <TradeAmount
          symbol={pair.quote.symbol}
          value={view.fields.total}
          decimals={getTotalDecimals(pair.instrument)}
          onChange={(total) => enter('total', total)}
          {...lowerField}
        />
        <BalanceLine pair={pair} side={draft.side} balance={view.balance} />
      </BaseWrapper>
      <TradeFooter
        caption={view.caption}
        problem={view.problem}
        canSend={view.canSend}
        isBusy={order.isBusy}
        press={order.press}
        choosePart={trading.chooseShare}
      />

      <CurrencyChoosingModal
        isVisible={isChoosing}
        hide={() => setChoosing(false)}
        defaultActive={pair.asset.symbol}
        confirm={(symbol) => {
          // Closes the chooser before the asset changes. The symbol may be the current one, and
          // then the entered amounts have to stay.
          setChoosing(false);
          trading.chooseAsset(symbol);
        }}
      />
      {preview ? (
        <OrderConfirmation
          isVisible={order.isConfirming}
          hide={order.hideConfirmation}
          action={order.confirm}
          canConfirm={order.canConfirm}
          problem={view.canSend ? undefined : view.hint || view.caption}
          product1Symbol={pair.asset.symbol}
          product2Symbol={pair.quote.symbol}
          orderSide={draft.side}
          orderType={OrderType.Market}
          orderSize={view.order.size}
          priceTitle="simple_trading:estimated_price"
          price={preview.price}
          orderTotal={preview.total}
          fees={preview.fees}
          received={preview.received}
        />
      ) : null}
      <InvestmentLimit isVisible={order.isLimitShown} hide={order.hideLimit} />
    </KeyboardWrapper>
  );
});

const styles = StyleSheet.create({
  content: { gap: scaleHeight(30), paddingTop: scaleHeight(34), paddingBottom: scaleHeight(16) },
});
