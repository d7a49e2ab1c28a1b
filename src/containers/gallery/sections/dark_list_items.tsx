/*
 * Renders orders, order book levels, trades, deposits, withdrawals and transactions with fixed
 * sample values on a dark background. Shared base records are spread into the items, and single
 * props are then overridden to reach each variant. The instrument comes from OmsService on the
 * first render, and the code copes with there being none. Order book rows work differently: they
 * receive a function that writes into their values.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BookRowValues } from '@/components/list_items/book_item/book_row';
import type { ListedOrder } from '@/components/list_items/order_item/order_texts';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { phrase } from '@/translations';
import {
  BookItem,
  DepositItem,
  OpenOrder,
  OrderItem,
  PersonalInfoBox,
  RecentItem,
  TradeItem,
  TransactionItem,
  WithdrawItem,
} from '../library/list_items';

const doNothing = () => undefined;
/**
 * A constant time, so the dates shown do not depend on when the section is opened.
 */
const NOON = Date.UTC(2027, 0, 15, 12);

/**
 * Each state becomes one closed order. The const assertion keeps the literal types for OrderState,
 * and the names double as React keys, so they must be unique.
 */
const STATES = ['Unknown', 'Working', 'Rejected', 'Canceled', 'Expired', 'FullyExecuted'] as const;
/**
 * Base for the orders below. It has no instrument: most items add one through traded, but the
 * TrailingStopLimit item leaves it out and so shows an order without an instrument. Nothing
 * remains of the original 12.345678, and the trade time lies one hour after the receive time.
 */
const ORDER: ListedOrder = {
  OrderId: 1,
  OrderType: 'Limit',
  Side: 'Buy',
  ReceiveTime: NOON,
  TradeTimeMS: NOON + 3_600_000,
  Quantity: 0,
  OrigQuantity: 12.345678,
  Price: 128450.5,
};
const WITHDRAWAL = { name: 'BTC', productDecimals: 8, quantity: 0.015, requestCode: 'x', fee: 0.0002 };

/**
 * Returns the setter that a book row gets as setSharedValue; calling it writes the price, quantity
 * and bar width into that row's values. A share of 0.4 gives the quantity "0.8" and a bar 40% as
 * wide as one side. One side is half the screen less one margin of 16, because inset has such a
 * margin at both edges.
 */
const fill = (share: number, price: string) => (values: BookRowValues) => {
  values.price.set(price);
  values.quantity.set(`${share * 2}`);
  values.width.set((SIZES.WIDTH / 2 - scaleWidth(16)) * share);
};
/**
 * Asks rise from 128,450.5 to 128,452.5 while bids fall from 128,449.5 to 128,447.5, so the two
 * sides never cross. The index is pasted in as a single digit, so this pattern holds for at most
 * ten levels. Building the setters here keeps their identity across renders.
 */
const LEVELS = [0.1, 0.4, 1].map((share, i) => ({
  ask: fill(share, `128,45${i}.5`),
  bid: fill(share, `128,44${9 - i}.5`),
}));

/** List items of screens with a dark background. */
export function DarkListItemsSection() {
  // Read once, on the first render. With an empty list this is undefined, hence the optional
  // chaining here and the fallback to 0 in the trade items.
  const [instrument] = useState(() => OmsService.instrumentsArray[0]);
  // Both fields carry the same id. Spread after ORDER, they complete it without changing the
  // shared record.
  const traded = { InstrumentId: instrument?.instrumentId, Instrument: instrument?.instrumentId };
  return (
    <View style={styles.section}>
      <View>
        {STATES.map((state) => (
          <OrderItem key={state} {...ORDER} {...traded} OrderState={state} type="buy_closed" />
        ))}
        <OrderItem {...ORDER} OrderType="TrailingStopLimit" type="sell_closed" />
        <OrderItem {...ORDER} {...traded} type="open" />
      </View>
      <View>
        <OpenOrder editOrder={doNothing} onCancelButtonPress={doNothing} order={{ ...ORDER, ...traded }} />
        <OpenOrder
          editOrder={doNothing}
          onCancelButtonPress={doNothing}
          order={{ ...ORDER, ...traded, OrderType: 'StopMarket', Side: 'Sell' }}
        />
      </View>
      <View style={styles.inset}>
        {LEVELS.map(({ ask, bid }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the order of the levels never changes
          <View key={i} style={styles.levels}>
            <View style={styles.side}>
              <BookItem onPress={doNothing} setSharedValue={ask} />
            </View>
            <View style={styles.side}>
              <BookItem isLow onPress={doNothing} setSharedValue={bid} />
            </View>
          </View>
        ))}
      </View>
      <View style={styles.trades}>
        {[0, 1].map((Side) => (
          <RecentItem
            key={Side}
            Price={128450}
            priceIncrement={0.01}
            Quantity={0.5}
            quantityIncrement={0.0001}
            Side={Side}
            TradeTime={NOON}
          />
        ))}
      </View>
      <View>
        <DepositItem
          date={NOON}
          name="CAD"
          productDecimals={2}
          quantity={1234.5}
          status="FullyProcessed"
          ticketId={4711}
          txId="4a5e1e4baab89f3a32518a88c31bc87f618f76673e2cc77ab2127b7afdeda33b"
        />
        <WithdrawItem
          {...WITHDRAWAL}
          address="bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq"
          date={NOON}
          possibilityRemove
          removeWithdrawTicket={doNothing}
          status="Confirm Email"
          ticketId={4712}
        />
        {[true, false].map((isCredit) => (
          <TransactionItem
            key={String(isCredit)}
            balance={12.5}
            balanceIncremented={isCredit}
            date={NOON}
            name="BTC"
            productDecimals={8}
            quantity={0.5}
            referenceType="Transfer"
            transactionType="102"
            txId={987654321}
          />
        ))}
        {(['Buy', 'Sell', 'Short'] as const).map((Side) => (
          <TradeItem
            key={Side}
            Fee={0.0000001}
            FeeProductId={instrument?.product1Id ?? 0}
            InstrumentId={instrument?.instrumentId ?? 0}
            OrderType="Market"
            Price={128450.5}
            Quantity={0.5}
            Side={Side}
            TradeTimeMS={NOON}
          />
        ))}
      </View>
      <View style={styles.inset}>
        <PersonalInfoBox
          label={phrase('Occupation')}
          onPress={doNothing}
          rows={[[phrase('Job title'), 'Engineer']]}
        />
      </View>
    </View>
  );
}

/**
 * The margin of 16 in inset is also part of the bar width in fill; change both together, or a full
 * bar no longer matches its side.
 */
const styles = StyleSheet.create({
  section: { gap: scaleHeight(30), paddingVertical: scaleHeight(16), backgroundColor: COLORS.PORT },
  inset: { marginHorizontal: scaleWidth(16) },
  levels: { flexDirection: 'row' },
  side: { flex: 1 },
  trades: { gap: 4, marginHorizontal: scaleWidth(16) },
});
