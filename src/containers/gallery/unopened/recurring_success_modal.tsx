/*
 * Shows the result of a first payment in a sheet, with translated phrases built from the amounts,
 * the asset and the frequency. Closing takes two steps: the close button or the sheet itself sets
 * isClosed, which hides the sheet, and the sheet then reports through onHidden, which calls the
 * parent's hide. The parent has to set isVisible to false after that, since this is what makes the
 * sheet ready to open again.
 */
import { memo, type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { i18n, phrase, type TextKey } from '@/translations';
import { amountText, CAD } from '@/utils/amount_text';

type Props = {
  isVisible: boolean;
  /** Called once each time the sheet closes, no matter how the user has closed it. */
  hide: () => void;
  /**
   * Called by the OK button. It doesn't set isClosed, so the sheet stays open until the parent
   * sets isVisible to false.
   */
  confirm: () => void;
  /** Amount that the first payment bought. */
  amountCrypto: number | string;
  /** Symbol of the purchased asset. */
  asset: string;
  /** Cost of each payment in Canadian dollars. */
  amountFiat?: number | string;
  /**
   * `frequency`, `timeline` and `nextPayment` are complete phrases to show, such as "every month" or "February 15,
   * 2027".
   */
  frequency?: string;
  timeline?: string;
  /**
   * If it is missing, the second card still appears, with an empty text under its title.
   */
  nextPayment?: string;
};

/**
 * Confirms that a recurring purchase has started. Shows the first payment and the date of the next one. Not used by any
 * screen yet.
 */
export const RecurringSuccessModal = memo(function RecurringSuccessModal(props: Props) {
  const { isVisible, hide, confirm, timeline, nextPayment = '', frequency = '' } = props;
  const { amountCrypto, asset, amountFiat } = props;
  // Lets the sheet close at once while the parent's isVisible is still true.
  const [isClosed, setClosed] = useState(false);
  // State outlives a closed sheet as long as the component stays mounted, so without this reset
  // the next opening would show nothing. React renders again right after a state change made
  // during rendering, and the test of isClosed stops that from looping. For example,
  // isVisible/isClosed goes from true/false to true/true on closing, to false/true when the parent
  // reacts, and here back to false/false.
  if (!isVisible && isClosed) setClosed(false);
  const close = () => setClosed(true);

  // An asset that the service doesn't know still gets a product: its symbol is the asset text
  // itself, and amounts use 8 decimal places.
  const product = OmsService.getProduct(asset) ?? { symbol: asset, decimalPlaces: 8 };
  // These versions go into the translated phrases. The large heading formats amountCrypto
  // separately, without isBare.
  const amounts = {
    amountCrypto: amountText(amountCrypto, product, { isBare: true }),
    amountFiat: amountText(amountFiat, CAD, { isBare: true }),
  };
  // Each phrase is offered the same four values and picks those that its placeholders name.
  const translate = (name: SuccessText) =>
    i18n.t(`recurring_purchases:recurring_success.${name}`, { ...amounts, asset, frequency });
  return (
    <Sheet
      hasClose
      isVisible={isVisible && !isClosed}
      hide={close}
      onHidden={hide}
      name={phrase(translate('recurring_enabled'))}
      height={SIZES.HEIGHT * 0.77}
      backdrop={COLORS.TRANSPARENT}
    >
      <CloseButton onPress={close} style={styles.close} />
      <FittingScroll contentContainerStyle={styles.content}>
        <GradientIcon />
        <BaseText accessibilityRole="header" style={styles.amount}>
          {amountText(amountCrypto, product)}
        </BaseText>
        <View style={styles.lines}>
          <BaseText style={styles.text}>{translate('recurring_enabled')}</BaseText>
          <BaseText style={styles.text}>{translate('recurring_timeline')}</BaseText>
          <BaseText style={styles.text}>{timeline}</BaseText>
        </View>
        <Card
          title="recurring_purchases:recurring_success.first_payment"
          text={translate('first_payment_details')}
        >
          <BaseText textKey="recurring_purchases:recurring_success.complete" style={styles.badge} />
        </Card>
        <Card title="recurring_purchases:recurring_success.next_payment" text={nextPayment} />
      </FittingScroll>
      <BaseButton text={phrase(i18n.t('common:ok').toUpperCase())} onPress={confirm} style={styles.button} />
    </Sheet>
  );
});

/**
 * Limits translate to these keys, so a misspelled name fails to compile. The card titles and the
 * badge don't pass through translate, because BaseText gets their keys directly.
 */
type SuccessText = 'recurring_enabled' | 'recurring_timeline' | 'first_payment_details';

type CardProps = PropsWithChildren<{ title: TextKey; text: string }>;

/**
 * The accessible flag groups the card, so a screen reader treats title, badge and text as one
 * element. Children appear to the right of the title; the card for the next payment has none.
 */
const Card = ({ title, text, children }: CardProps) => (
  <View accessible style={styles.card}>
    <View style={styles.head}>
      <BaseText textKey={title} style={styles.cardTitle} />
      {children}
    </View>
    <BaseText style={styles.note}>{text}</BaseText>
  </View>
);

/**
 * The close button needs its zIndex because it comes before the scroll view, which would otherwise
 * be drawn over it. The OK button lies outside the scroll content and doesn't get its padding, so
 * its width subtracts scaleWidth(40), which is the same 20 on each side.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: scaleHeight(15), right: scaleHeight(15), zIndex: 1 },
  content: { gap: scaleHeight(12), paddingHorizontal: scaleWidth(20), paddingBottom: scaleHeight(20) },
  amount: { ...TEXT.heading, textAlign: 'center' },
  lines: { marginBottom: scaleHeight(10) },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
  card: {
    justifyContent: 'center',
    gap: scaleHeight(6),
    minHeight: scaleHeight(70),
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleHeight(10),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  cardTitle: { ...TEXT.label, fontFamily: FONTS.SEMI },
  note: { ...TEXT.detail, color: INK.quiet },
  badge: {
    ...TEXT.caption,
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(2),
    borderRadius: scaleHeight(4),
    overflow: 'hidden',
    color: INK.rise,
    backgroundColor: COLORS.TRADEWIND_02,
  },
  button: {
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    marginBottom: scaleHeight(40),
    backgroundColor: COLORS.HAVELOCK_BLUE,
  },
});
