/*
 * Shows the facts of one recurring purchase in an overlay. The parent controls it through the
 * ticket: passing one opens the overlay, and passing none hides it, so close has to clear the
 * ticket. The facts look up the instrument and then its first product, which supply the logo, the
 * name and the number formats. Facts without a value are left out, while the status line is part
 * of the list in any case.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecurringPurchasesTicketStatus } from '@/api/enums/recurring_purchases';
import type { RecurringTicketRecord } from '@/api/records/recurring_purchases';
import { DATE_FORMATS } from '@/config/date_formats';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { getDecimalsFromIncrement } from '@/services/trading/decimals';
import { type AnyText, phrase } from '@/translations';
import { CAD } from '@/utils/amount_text';
import { cardStyles } from '../../overlays/card_styles';
import { CloseButton } from '../../overlays/close_button';
import { InPlaceOverlay } from '../../overlays/in_place_overlay';
import { AmountText } from '../../text/amount_text';
import { BaseText } from '../../text/base_text';
import { NumberText } from '../../text/number_text';
import { Logo } from '../base_row/logo';
import { timeText } from '../base_row/time_text';
import { PurchaseStatus } from './purchase_status';
import { ticketError } from './ticket_error';

/**
 * There is no separate flag for visibility. The overlay element is rendered even without a ticket,
 * and the facts are skipped until there is one.
 */
type Props = { ticket?: RecurringTicketRecord; close: () => void };

/** Shows all details of one recurring purchase, as an overlay on the page that lists the purchases. */
export const RecurringTicketDetails = ({ ticket, close }: Props) => (
  <InPlaceOverlay hasClose isVisible={!!ticket} hide={close} name="recurring_history:ticket_details">
    <View style={[cardStyles.card, styles.card]}>
      <BaseText
        accessibilityRole="header"
        textKey="recurring_history:ticket_details"
        style={cardStyles.title}
      />
      {ticket ? <Facts {...ticket} /> : null}
      <CloseButton onPress={close} style={cardStyles.close} />
    </View>
  </InPlaceOverlay>
);

/**
 * Receives the ticket's fields as its props, because the caller spreads the ticket.
 */
function Facts(ticket: RecurringTicketRecord) {
  const { instrumentId, status, amount, price, quantity, errorCode, purchasedAt } = ticket;
  const instrument = OmsService.getInstrument(instrumentId);
  // Undefined if the instrument or its product isn't found. The asset line is then left out, but
  // the remaining facts can still appear.
  const product = OmsService.getProduct(instrument?.product1Id);
  const isDone = status === RecurringPurchasesTicketStatus.Accepted;
  // Amount, price and quantity need isDone and a value other than 0. The conditions end in null
  // rather than relying on && alone, because a bare 0 outside a text element makes React Native
  // fail. The price uses an increment of 0.01 when the instrument is unknown. The error line
  // depends on its code and not on the status. The date has no fallback to the update or creation
  // time, so it is missing until purchasedAt is set.
  return (
    <>
      {product ? (
        <Fact title="recurring_history:asset">
          <Logo uri={product.iconMobile} size={20} />
          <BaseText textKey={phrase(`${product.fullName} (${product.symbol})`)} style={styles.value} />
        </Fact>
      ) : null}
      {isDone && amount ? (
        <Fact title="recurring_history:amount">
          <AmountText of={CAD} style={styles.value}>
            {amount}
          </AmountText>
        </Fact>
      ) : null}
      {isDone && price ? (
        <Fact title="recurring_history:price">
          <NumberText
            prefix="$"
            suffix=" CAD"
            decimalScale={getDecimalsFromIncrement(instrument?.priceIncrement ?? 0.01)}
            style={styles.value}
          >
            {price}
          </NumberText>
        </Fact>
      ) : null}
      {isDone && quantity ? (
        <Fact title="recurring_history:total">
          <AmountText of={product} style={styles.value}>
            {quantity}
          </AmountText>
        </Fact>
      ) : null}
      {errorCode ? (
        <Fact title="recurring_history:error">
          <BaseText textKey={ticketError(errorCode)} style={styles.value} />
        </Fact>
      ) : null}
      <Fact title="recurring_history:status">
        <PurchaseStatus status={status} />
      </Fact>
      {purchasedAt ? (
        <Fact title="recurring_history:purchase_date">
          <BaseText style={styles.value}>{timeText(purchasedAt, DATE_FORMATS.ORDER_TIME)}</BaseText>
        </Fact>
      ) : null}
    </>
  );
}

/**
 * Marked accessible so that screen readers announce the title and its value as one item instead of
 * two separate stops.
 */
const Fact = ({ title, children }: PropsWithChildren<{ title: AnyText }>) => (
  <View accessible style={styles.fact}>
    <BaseText capitalize textKey={title} style={styles.title} />
    <View style={styles.content}>{children}</View>
  </View>
);

/**
 * Both the content and the value may shrink, so a long product name or error message wraps within
 * the row instead of pushing past its edge. The value is aligned right to keep wrapped lines at
 * that side.
 */
const styles = StyleSheet.create({
  card: { gap: scaleHeight(16), padding: scaleWidth(20) },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(12),
  },
  title: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  content: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  value: { ...TEXT.label, flexShrink: 1, textAlign: 'right' },
});
