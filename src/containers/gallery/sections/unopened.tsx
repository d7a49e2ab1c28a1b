/*
 * Shows two charts of sample candles and a set of buttons, each of which opens one component by
 * its name. A button stores the name in `open`, `sheet` compares it with the name of each modal,
 * and `LiveMembers` receives it for the components that it handles itself. Closing stores an empty
 * string, so at most one component is open at a time. A name must be spelled the same in `NAMES`
 * and in its `sheet` call, or the button opens nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BankAccountType } from '@/api/enums/funding';
import { BaseButton } from '@/components/buttons/base_button';
import { COLORS, TEXT } from '@/config/theme';
import type { CandleData } from '@/containers/gallery/unopened/advanced_chart/chart_scale';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { phrase } from '@/translations';
import { TransactionType } from '@/utils/transaction_vocabulary';
import { AdvancedChart } from '../library/components';
import {
  CongratulationsAddContactModal,
  CreateBankAccountModal,
  OrderDetailsModal,
  PhoneCountryModal,
  PrivacyModal,
  RecurringSuccessModal,
  SendToModal,
  TimeChartModal,
  TimeIntervalChartModal,
  TypeChartModal,
  UpdateUserModal,
} from '../library/modals';
import { LIVE_NAMES, LiveMembers } from './unopened_live';

/**
 * `Date.UTC` counts months from zero, so the 0 is January. The fixed time keeps the samples
 * independent of the device's clock.
 */
const NOON = Date.UTC(2027, 0, 15, 12);
/**
 * In ms. At this spacing 48 candles cover 24 hours, and the last one starts 23.5 hours after
 * `NOON`.
 */
const HALF_HOUR = 1_800_000;

/** Sample candles. They are always the same, so that screenshots can be compared. */
const CANDLES: CandleData[] = Array.from({ length: 48 }, (_, i) => {
  // Adds a slow wave of up to 900 and a fast one of up to 250, so prices stay within 1,150 of
  // 128,000.
  const price = (x: number) => 128_000 + Math.sin(x / 5) * 900 + Math.sin(x * 1.7) * 250;
  // Each candle closes at the price at which the next one opens. Candle 0 opens at 128,000 and
  // closes at about 128,427.
  const [open, close] = [price(i), price(i + 1)];
  // Lies between 60 and 150, so the wicks always extend beyond the opening and closing prices.
  const reach = 60 + 90 * Math.abs(Math.sin(i));
  return {
    originalDate: NOON + i * HALF_HOUR,
    open,
    close,
    high: Math.max(open, close) + reach,
    low: Math.min(open, close) - reach,
    volume: 1 + Math.abs(Math.sin(i / 3)),
  };
});

const doNothing = () => undefined;

/**
 * The fee is 0.2% of what the trade brings in. A buy of 1.25 costs 0.0025 of the first product,
 * while a sale for 1.25 × 128,450.5 = 160,563.125 costs 321.12625 of the second.
 */
const trade = (side: 'Buy' | 'Sell') => {
  const instrument = OmsService.instrumentsArray[0];
  // If no instruments are loaded, the empty object and the defaults give empty symbols and an id
  // of 0 instead of an exception.
  const { product1Symbol = '', product2Symbol = '', instrumentId: id = 0 } = instrument ?? {};
  return {
    instrument: { id, product1: { name: product1Symbol }, product2: { name: product2Symbol } },
    type: TransactionType.Trade,
    quantity: 1.25,
    price: 128_450.5,
    fee: side === 'Buy' ? 0.0025 : 321.12625,
    side,
    datetime: NOON,
  };
};

/** Components that no screen uses yet. Each button opens one of them. */
export function UnopenedSection() {
  const [open, setOpen] = useState('');
  // Returns the two props that open and close a modal, for spreading into it. If `open` is
  // 'PrivacyModal', only the call with exactly that name returns `isVisible: true`.
  const sheet = (name: string) => ({ isVisible: open === name, hide: () => setOpen('') });
  return (
    <View style={styles.section}>
      <View style={styles.dark}>
        <AdvancedChart isCandle data={CANDLES} priceIncrement={0.01} value="24H" />
        <AdvancedChart isCandle={false} data={CANDLES} priceIncrement={0.01} value="7D" />
      </View>
      <View style={styles.buttons}>
        {NAMES.map((name) => (
          <BaseButton
            key={name}
            text={phrase(name)}
            onPress={() => setOpen(name)}
            style={styles.button}
            textStyle={styles.buttonText}
          />
        ))}
      </View>
      <LiveMembers open={open} hide={() => setOpen('')} />
      <PhoneCountryModal {...sheet('PhoneCountryModal')} onPressCode={doNothing} />
      <OrderDetailsModal {...sheet('OrderDetailsModal, a buy')} data={trade('Buy')} onPress={doNothing} />
      <OrderDetailsModal {...sheet('OrderDetailsModal, a sale')} data={trade('Sell')} onPress={doNothing} />
      <CreateBankAccountModal
        {...sheet('CreateBankAccountModal')}
        activeMethod={BankAccountType.WireTransfer}
        createBank={doNothing}
        defaultName="Olivia Tremblay"
      />
      <PrivacyModal {...sheet('PrivacyModal')} onContinue={doNothing} />
      <UpdateUserModal {...sheet('UpdateUserModal')} />
      <RecurringSuccessModal
        {...sheet('RecurringSuccessModal')}
        amountCrypto="0.00195"
        amountFiat={250}
        asset="BTC"
        confirm={doNothing}
        frequency="every month"
        nextPayment="February 15, 2027"
        timeline="starting on January 15, 2027"
      />
      <SendToModal {...sheet('SendToModal')} />
      <CongratulationsAddContactModal
        {...sheet('CongratulationsAddContactModal')}
        address={{ name: 'Cold storage', address: 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq' }}
      />
      <TimeChartModal {...sheet('TimeChartModal')} isCandle confirm={doNothing} value="24H" />
      <TimeIntervalChartModal
        {...sheet('TimeIntervalChartModal')}
        activeRange="24H"
        confirm={doNothing}
        interval="30m"
      />
      <TypeChartModal {...sheet('TypeChartModal')} isCandle confirm={doNothing} />
    </View>
  );
}

/**
 * Sets the order of the buttons. The names are also React keys and must be unique, which is why
 * the two order details have different endings.
 */
const NAMES = [
  ...LIVE_NAMES,
  'PhoneCountryModal',
  'OrderDetailsModal, a buy',
  'OrderDetailsModal, a sale',
  'CreateBankAccountModal',
  'PrivacyModal',
  'UpdateUserModal',
  'RecurringSuccessModal',
  'SendToModal',
  'CongratulationsAddContactModal',
  'TimeChartModal',
  'TimeIntervalChartModal',
  'TypeChartModal',
];

const styles = StyleSheet.create({
  section: { gap: scaleHeight(30) },
  dark: { gap: scaleHeight(20), paddingBottom: scaleHeight(20), backgroundColor: COLORS.PORT },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: scaleWidth(20) },
  button: { width: 'auto', height: 44, paddingHorizontal: 12, backgroundColor: COLORS.HAVELOCK_BLUE },
  buttonText: TEXT.detail,
});
