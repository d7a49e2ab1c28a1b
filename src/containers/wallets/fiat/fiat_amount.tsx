import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFocusAfter } from '@/components/inputs/use_focus_after';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { useKeyboard } from '@/listeners/use_keyboard';
import { scaleHeight } from '@/platform/scale';
import { FigureInput } from '@/shared/money/amount_entry/figure_input';
import { LabelledAmount } from '@/shared/money/amount_entry/labelled_amount';
import { i18n, phrase, type TextKey } from '@/translations';
import { CAD } from '@/utils/amount_text';
import { FiatHeader } from './fiat_header';

type Props = PropsWithChildren<{
  title: TextKey;
  product: Pick<ProductConfig, 'symbol' | 'decimalPlaces' | 'iconMobile'>;
  amount: string;
  onChange: (amount: string) => void;
  problem?: TextKey;
  /**
   * Delay in ms before the amount field receives focus, so that the keyboard doesn't disturb the page's opening
   * animation.
   */
  focusAfter: number;
  /** Fee that is charged in addition to the amount. Hidden if undefined. */
  fee?: number;
  /** Available balance, rounded down to cents. Shown as a dash if undefined. */
  available?: string;
  footer: ReactNode;
}>;

/** Page on which the user enters the amount of a deposit or withdrawal in dollars. */
export function FiatAmount(props: Props) {
  const { title, product, amount, onChange, problem, focusAfter, fee, available, footer, children } = props;
  const { symbol } = product;
  const { keyboardShown } = useKeyboard(true);
  const field = useFocusAfter(focusAfter);

  return (
    <KeyboardWrapper verticalOffset={0}>
      <BaseWrapper
        bounces={false}
        header={<FiatHeader title={title} />}
        contentContainerStyle={[styles.content, keyboardShown && styles.close]}
      >
        <View style={[styles.entry, keyboardShown && styles.raised]}>
          <BaseText textKey={phrase(symbol)} style={styles.label} />
          <FigureInput
            refProp={field}
            accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol })}
            placeholder=""
            value={amount}
            decimals={2}
            onChangeText={onChange}
            errorMessage={problem}
            errorMessageStyle={styles.problem}
            style={styles.amount}
            wrapperStyle={styles.field}
          />
        </View>
        {fee === undefined ? null : (
          <LabelledAmount label="send_receive:transaction_fee" of={CAD} amount={fee} />
        )}
        <LabelledAmount
          label="simple_trading:your_balance"
          of={product}
          icon={product.iconMobile}
          amount={available}
        />
        {children}
      </BaseWrapper>
      <PageFooter>{footer}</PageFooter>
    </KeyboardWrapper>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: scaleHeight(24), paddingBottom: scaleHeight(20) },
  /** Smaller gaps while the keyboard is open, so that the balance stays visible. */
  close: { gap: scaleHeight(8) },
  entry: { alignSelf: 'stretch', alignItems: 'center', marginTop: scaleHeight(70) },
  raised: { marginTop: 0 },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  /** The amount field has room for an error message, so that nothing moves when the message appears. */
  field: { minHeight: scaleHeight(104) },
  problem: { textAlign: 'center' },
  amount: { borderBottomWidth: 2 },
});
