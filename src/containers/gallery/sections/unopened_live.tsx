/*
 * Renders the components named in `LIVE_NAMES`, depending on which name `open` holds.
 * `LiveMembers` runs the session effect and chooses the instrument that the chart, the order sheet
 * and the edit modal share. The chart and the order sheet are mounted only while open, so the
 * order book is followed only as long as its sheet exists. `Resubmission` puts its sample data
 * into the shared stores, because the chooser takes no props.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { followBook } from '@/actions/market_data/order_book';
import { keepSession } from '@/actions/session/keep_session';
import type { UserProfile } from '@/api/records/user';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS } from '@/config/theme';
import type { InstrumentConfig } from '@/config/web_config';
import { AdvancedTradingChart } from '@/containers/gallery/unopened/ticker_history/ticker_history_chart';
import { scaleHeight } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { phrase } from '@/translations';
import { AdvancedExchangeModal, AnnualReview, EditOrderModal, ResubmissionChooser } from '../library/modals';

/**
 * Each string must match a comparison with `open` in `LiveMembers`, or its button shows nothing.
 */
export const LIVE_NAMES = [
  'AdvancedTradingChart',
  'AdvancedExchangeModal',
  'EditOrderModal',
  'AnnualReview',
  'ResubmissionChooser',
];

type Props = { open: string; hide: () => void };

/** Unused components that need live data. They show only public data, because no user is signed in to the gallery. */
export function LiveMembers({ open, hide }: Props) {
  const appStore = useStores();
  // Whatever `keepSession` returns becomes the cleanup of this effect. The effect belongs here and
  // not in the chart or the sheet, so that opening and closing them doesn't restart it.
  useEffect(() => keepSession(appStore), [appStore]);
  // Switches between 0 and 1 through `1 - market`. The choice made in the chart also applies to
  // the order sheet and the edit modal.
  const [market, setMarket] = useState(0);
  const instrument = OmsService.instrumentsArray[market];
  // Must stay below the hooks, because React needs the same hooks in every render. The session
  // effect therefore runs even while there is no instrument.
  if (!instrument) return null;
  // `as const` keeps 'Limit' and 'Buy' as literal types instead of plain strings. The edit modal
  // stays mounted and gets `null` instead of an order while it isn't selected.
  const order = { OrderId: 1, OrderType: 'Limit', Side: 'Buy', ReceiveTime: 0 } as const;
  return (
    <>
      {open === 'AdvancedTradingChart' ? (
        <LiveChart instrument={instrument} change={() => setMarket(1 - market)} />
      ) : null}
      {open === 'AdvancedExchangeModal' ? <OrderSheet instrument={instrument} hide={hide} /> : null}
      <View style={open === 'EditOrderModal' && styles.screen}>
        <EditOrderModal
          close={hide}
          editOrder={hide}
          order={
            open === 'EditOrderModal'
              ? { ...order, Instrument: instrument.instrumentId, Quantity: 0.5, Price: 128_450.5 }
              : null
          }
        />
      </View>
      <AnnualReview isVisible={open === 'AnnualReview'} setIsVisible={hide} userData={SAMPLE_USER} />
      {open === 'ResubmissionChooser' ? <Resubmission /> : null}
    </>
  );
}

type MarketProps = { instrument: InstrumentConfig };

/**
 * `observer` renders the chart again when a store value read here changes, such as the state of
 * the socket session. The setters are passed without their store, so they must work without
 * `this`.
 */
const LiveChart = observer(({ instrument, change }: MarketProps & { change: () => void }) => {
  const { authStore, marketStore, utilsStore } = useStores();
  return (
    <View style={styles.dark}>
      <BaseButton text={phrase(instrument.symbol)} onPress={change} />
      <AdvancedTradingChart
        instrumentId={instrument.instrumentId}
        priceIncrement={instrument.priceIncrement}
        isSocketSessionConnected={authStore.isSocketSessionConnected}
        setIsAppBlocked={utilsStore.setIsAppBlocked}
        defaultTimeframe={marketStore.defaultTimeframe}
        defaultInterval={marketStore.defaultInterval}
        isCandleDefaultValue={marketStore.isCandleDefaultValue}
        setDefaultTimeframeTrade={marketStore.setDefaultTimeframeTrade}
        setDefaultIntervalTrade={marketStore.setDefaultIntervalTrade}
        setIsCandleDefaultValue={marketStore.setIsCandleDefaultValue}
      />
    </View>
  );
});

function OrderSheet({ instrument, hide }: MarketProps & { hide: () => void }) {
  const appStore = useStores();
  const { instrumentId, product1Id, product2Id, product1Symbol, product2Symbol } = instrument;
  // When the instrument changes, React runs the cleanup first, so the old book is released before
  // the new one is followed.
  useEffect(() => {
    const { release } = followBook(appStore, instrumentId);
    // `void` drops the result of `release`, so that the cleanup itself returns nothing.
    return () => void release();
  }, [appStore, instrumentId]);
  // An unknown product gives `{ uri: undefined }` instead of an exception.
  const icon = (id: number) => ({ uri: OmsService.getProduct(id)?.iconMobile });
  return (
    <AdvancedExchangeModal
      {...instrument}
      isVisible
      hide={hide}
      initialTabIndex={OrderSide.Sell}
      accountId={appStore.userStore.accountId}
      productId={product1Id}
      abbreviation1={product1Symbol}
      abbreviation2={product2Symbol}
      currencyIcon={icon(product1Id)}
      currencyIconFiat={icon(product2Id)}
      currentBalanceValue={1.25}
      buyValue={128_450.5}
      sellValue={128_440.25}
    />
  );
}

function Resubmission() {
  const { userStore, utilsStore } = useStores();
  // Effects run after rendering, so the first render of the chooser still sees the earlier store
  // values.
  useEffect(() => {
    userStore.setUserData(SAMPLE_USER);
    utilsStore.setResubmissionLink('sample');
    // The store outlives this component, so the link has to be cleared when the chooser closes.
    return () => utilsStore.setResubmissionLink('');
  }, [userStore, utilsStore]);
  return <ResubmissionChooser />;
}

/**
 * The cast goes through `unknown` because the object has only part of a profile's fields. The
 * compiler won't report a field that a component needs but that is absent here.
 */
const SAMPLE_USER = {
  firstName: 'Olivia',
  lastName: 'Tremblay',
  dob: '1988-04-17',
  phoneNumber: '+14165550134',
  address: { residentialAddress: '120, Queen Street West, Toronto, ON, M5H 2N2, Canada' },
  accountType: 'LONG_TERM_SAVINGS',
  occupation: {
    employmentType: 'EMPLOYED',
    employerName: 'Harbour School',
    jobTitle: 'ELEMENTARY_SCHOOL_TEACHER',
    typeOfBusiness: 'EDUCATION_AND_TRAINING',
  },
  idResubmissionDelayCounter: 0,
} as unknown as UserProfile;

const styles = StyleSheet.create({
  dark: { backgroundColor: COLORS.PORT },
  /** Fixed height for components that fill their parent. */
  screen: { height: scaleHeight(640) },
});
