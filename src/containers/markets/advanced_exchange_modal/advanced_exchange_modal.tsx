/*
 * Lets the user place one order from a sheet. The outer component keeps what must outlast a single
 * order form: type, side and whether the investment limit is shown. The inner one creates the
 * order with `useSheetOrder` and shares the result with the fields, the figures and the button, so
 * all three show the same order. Choosing another type or side changes the inner component's key,
 * which discards the order and starts a new one.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { getInstrumentDecimals } from '@/services/trading/decimals';
import { OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { InvestmentLimit } from '../investment_limit/investment_limit';
import { OrderTypeChips } from '../order_parts/order_type_chips';
import { SideTabs } from '../order_parts/side_tabs';
import { SheetButton } from './sheet_button';
import { SheetFields } from './sheet_fields';
import { SheetFigures } from './sheet_figures';
import type { AdvancedExchangeProps } from './sheet_props';
import { useSheetOrder } from './use_sheet_order';

const TITLE = 'advanced_trading:exchange_modal.balance';

/** One order of any type, in a sheet over a market's screen. The book is the one that the screen follows. */
export function AdvancedExchangeModal(props: AdvancedExchangeProps) {
  const { isVisible, hide, initialTabIndex } = props;
  // Visibility at the previous render, kept to notice when the sheet opens or closes.
  const [wasVisible, setWasVisible] = useState(isVisible);
  // Unlike the side, the type isn't reset on opening, so the last one chosen stays while this
  // component is mounted.
  const [type, setType] = useState(OrderType.Market);
  const [side, setSide] = useState(initialTabIndex);
  // Kept outside `OrderSheet`, so the limit's visibility doesn't depend on the life of one order
  // form.
  const [isLimitShown, setLimitShown] = useState(false);
  // Setting state during rendering makes React render again at once, before anything with the old
  // side reaches the screen. The condition is needed to prevent an endless loop. For example,
  // after opening on Buy and switching to Sell, closing returns the side to Buy. A new
  // `initialTabIndex` is ignored until the visibility changes.
  if (wasVisible !== isVisible) {
    setWasVisible(isVisible);
    setSide(initialTabIndex);
  }
  return (
    <>
      <Sheet hasClose isVisible={isVisible} hide={hide} name={TITLE} height={SIZES.HEIGHT - scaleHeight(60)}>
        <OrderSheet
          key={`${type} ${side}`} // another type or side begins anew
          props={props}
          type={type}
          setType={setType}
          side={side}
          setSide={setSide}
          showLimit={() => setLimitShown(true)}
        />
      </Sheet>
      <InvestmentLimit isVisible={isLimitShown} hide={() => setLimitShown(false)} />
    </>
  );
}

/**
 * Because of the key, `type` and `side` stay the same for the whole life of one `OrderSheet`.
 * Changing either mounts a new one.
 */
type SheetProps = {
  props: AdvancedExchangeProps;
  type: OrderType;
  setType: (type: OrderType) => void;
  side: OrderSide;
  setSide: (side: OrderSide) => void;
  showLimit: () => void;
};

/**
 * `observer` renders this again when a MobX value read during its rendering changes.
 */
const OrderSheet = observer(({ props, type, setType, side, setSide, showLimit }: SheetProps) => {
  const form = useSheetOrder(props, { type, side }, showLimit);
  // Without known decimals, the balance and the side tabs use 0 decimals.
  const { quantityDecimals = 0, priceDecimals = 0 } = getInstrumentDecimals(props) ?? {};
  const { base, quote } = form.market.balances;
  // Shows what the order would spend. Buying spends the quote currency, formatted with the price
  // decimals, and selling spends the base currency, formatted with the quantity decimals. The icon
  // in the header follows the same rule.
  const balance =
    side === OrderSide.Buy
      ? `${MathService.toFormat(quote, priceDecimals)} ${props.abbreviation2}`
      : `${MathService.toFormat(base, quantityDecimals)} ${props.abbreviation1}`;
  // The button stands outside the scrolling part, so it stays in reach while the fields scroll.
  // `form` is spread after `props`, so its values win if both have the same name.
  return (
    <>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={TITLE} style={TEXT.title} />
        <Image
          accessible={false}
          source={side === OrderSide.Buy ? props.currencyIconFiat : props.currencyIcon}
          style={styles.icon}
        />
        <BaseText style={styles.balance}>{balance}</BaseText>
        <CloseButton onPress={props.hide} />
      </View>
      <FittingScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <SideTabs
          chosen={side}
          choose={setSide}
          prices={{ [OrderSide.Buy]: props.buyValue, [OrderSide.Sell]: props.sellValue }}
          decimals={priceDecimals}
        />
        <OrderTypeChips chosen={type} choose={setType} />
        <SheetFields {...props} {...form} />
        <SheetFigures {...props} {...form} />
      </FittingScroll>
      <SheetButton {...form} />
    </>
  );
});

const ICON = scaleHeight(24);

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
