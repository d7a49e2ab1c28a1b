/*
 * Shows an order form in a sheet and starts it afresh at each opening. The outer component holds
 * what must outlast the form: the count of openings, the order type and whether the limit notice
 * is shown. The inner one gets its draft, market data and actions from useSheetOrder and spreads
 * that single object over the inputs, choices, summary and button, so that they all work on the
 * same draft.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { PageFooter } from '@/components/wrappers/page_footer';
import { SIZES, TEXT } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { OrderButton } from '@/containers/markets/advanced_order/order_button';
import { OrderChoices } from '@/containers/markets/advanced_order/order_choices';
import { OrderInputs } from '@/containers/markets/advanced_order/order_inputs';
import { OrderSummary } from '@/containers/markets/advanced_order/order_summary';
import { InvestmentLimit } from '@/containers/markets/investment_limit';
import { OrderTypeChips } from '@/containers/markets/order_parts/order_type_chips';
import { SideTabs } from '@/containers/markets/order_parts/side_tabs';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getInstrumentDecimals } from '@/services/trading/decimals';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import type { AdvancedExchangeProps } from './sheet_props';
import { useSheetOrder } from './use_sheet_order';

const TITLE = 'advanced_trading:exchange_modal.balance';

/**
 * Sheet on which the user enters one order of any type. Opens over a market's screen, and uses the order book to which
 * that screen is subscribed. Not used by any screen yet.
 */
export function AdvancedExchangeModal(props: AdvancedExchangeProps) {
  const { isVisible, hide } = props;
  // The last seen visibility and a count of openings, which serves as the form's key.
  const [opening, setOpening] = useState({ isVisible, number: 0 });
  // Kept here because a new key discards all state inside OrderSheet.
  const [type, setType] = useState(OrderType.Market);
  const [isLimitShown, setLimitShown] = useState(false);
  // Setting state during rendering makes React render again at once, before the children, and the
  // condition ends the loop. Opening takes the number from 0 to 1, closing adds 0, and reopening
  // gives 2. The form is therefore replaced on opening and stays intact while the sheet closes.
  if (opening.isVisible !== isVisible) setOpening({ isVisible, number: opening.number + Number(isVisible) });
  const instrument = OmsService.getInstrument(props.instrumentId);
  return (
    <>
      <Sheet hasClose isVisible={isVisible} hide={hide} name={TITLE} height={SIZES.HEIGHT - scaleHeight(60)}>
        {instrument ? ( // an order needs the instrument's configuration
          <OrderSheet
            key={opening.number} // clears the form whenever the sheet opens, but keeps the order type
            props={props}
            instrument={instrument}
            type={type}
            setType={setType}
            showLimit={() => setLimitShown(true)}
          />
        ) : null}
      </Sheet>
      <InvestmentLimit isVisible={isLimitShown} hide={() => setLimitShown(false)} />
    </>
  );
}

type SheetProps = {
  props: AdvancedExchangeProps;
  instrument: InstrumentConfig;
  type: OrderType;
  setType: (type: OrderType) => void;
  showLimit: () => void;
};

/**
 * As an observer, the form renders again when observable store data that useSheetOrder reads in
 * this render changes.
 */
const OrderSheet = observer(({ props, instrument, type, setType, showLimit }: SheetProps) => {
  const order = useSheetOrder(props, instrument, type, showLimit);
  const { draft } = order;
  // Prices on the tabs have no decimals if none are known for the instrument.
  const { priceDecimals = 0 } = getInstrumentDecimals(props) ?? {};
  const isBuy = draft.side === OrderSide.Buy;
  // A buyer spends the second product and a seller the first. For BTC and CAD, the header shows
  // the CAD balance on the buy side and the BTC balance on the sell side.
  const spent = OmsService.getProduct(isBuy ? instrument.product2Id : instrument.product1Id);
  // Both calls are needed: the first keeps the type for the next opening, the second changes the
  // current draft, for which the `type` prop is only a starting value.
  const chooseType = (chosen: OrderType) => {
    setType(chosen);
    order.chooseType(chosen);
  };
  return (
    <>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" capitalize textKey={TITLE} style={TEXT.title} />
        <Image
          accessible={false}
          source={isBuy ? props.currencyIconFiat : props.currencyIcon}
          style={styles.icon}
        />
        <AmountText of={spent} style={styles.balance}>
          {order.market.balances?.[isBuy ? 'quote' : 'base']}
        </AmountText>
        <CloseButton onPress={props.hide} />
      </View>
      <FittingScroll contentContainerStyle={styles.content}>
        <SideTabs
          chosen={draft.side}
          choose={order.chooseSide}
          prices={{ [OrderSide.Buy]: props.buyValue, [OrderSide.Sell]: props.sellValue }}
          decimals={priceDecimals}
        />
        <OrderTypeChips chosen={draft.type} choose={chooseType} />
        <OrderInputs {...order} />
        <OrderChoices {...order} isPegFirst />
        <OrderSummary {...order} />
      </FittingScroll>
      <PageFooter bottomSpace={SIZES.SHEET_FOOT}>
        <OrderButton {...order} hasPercentagesOnSell />
      </PageFooter>
    </>
  );
});

const ICON = scaleHeight(24);

/**
 * The balance takes the free width of the header, which moves the close button to the far end.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(8),
    paddingHorizontal: scaleWidth(20),
  },
  icon: { width: ICON, height: ICON, resizeMode: 'contain' },
  balance: { ...TEXT.row, flex: 1 },
  content: { gap: scaleHeight(18), paddingHorizontal: scaleWidth(20), paddingBottom: scaleHeight(12) },
});
