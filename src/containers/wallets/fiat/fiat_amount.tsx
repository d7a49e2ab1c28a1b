import { type PropsWithChildren, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { typedAmount } from '@/components/amount_entry/amount_rules';
import { fittingSize } from '@/components/amount_entry/fitting_size';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { useKeyboard } from '@/listeners/use_keyboard';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase, type TextKey } from '@/translations';
import { Balance } from './balance';
import { FiatHeader } from './fiat_header';

type Props = PropsWithChildren<{
  title: TextKey;
  product: Pick<ProductConfig, 'symbol' | 'iconMobile'>;
  amount: string;
  onChange: (amount: string) => void;
  /** The field gets the focus that many milliseconds after the page has been opened. */
  focusAfter: number;
  /** What is to be paid on top; shown when given. */
  fee?: number;
  /** In whole cents; a dash while it isn't known. */
  available?: string;
  footer: ReactNode;
}>;

const CENTS = { decimals: 2 };

/** The page on which an amount of a currency is entered. */
export function FiatAmount(props: Props) {
  const { title, product, amount, onChange, focusAfter, fee, available, footer, children } = props;
  const { symbol } = product;
  const { keyboardShown } = useKeyboard(true);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), focusAfter);
    return () => clearTimeout(timer);
  }, [focusAfter]);

  return (
    <KeyboardWrapper verticalOffset={0}>
      <BaseWrapper
        bounces={false}
        keyboardShouldPersistTaps="handled"
        header={<FiatHeader title={title} />}
        contentContainerStyle={styles.content}
      >
        <View style={[styles.entry, keyboardShown && styles.raised]}>
          <BaseText textKey={phrase(symbol)} style={styles.label} />
          <BaseInput
            refProp={field}
            accessibilityLabel={i18n.t('spoken:amount_to_send', { symbol })}
            placeholder=""
            keyboardType="numeric"
            addCommasToValue
            autoComplete="off"
            value={amount}
            onChangeText={(text) => onChange(typedAmount(text, CENTS))}
            style={[styles.amount, fittingSize(amount, 62)]}
          />
        </View>
        {fee === undefined ? null : (
          <View accessible style={styles.sum}>
            <BaseText capitalize textKey="send_receive:transaction_fee" style={styles.label} />
            <NumberText suffix=" CAD" style={styles.figure}>
              {fee}
            </NumberText>
          </View>
        )}
        <Balance product={product} available={available} />
        {children}
      </BaseWrapper>
      <View style={styles.footer}>{footer}</View>
    </KeyboardWrapper>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: scaleHeight(24), paddingBottom: scaleHeight(20) },
  entry: { alignSelf: 'stretch', alignItems: 'center', marginTop: scaleHeight(70) },
  raised: { marginTop: scaleHeight(20) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  amount: {
    height: scaleHeight(84),
    textAlign: 'center',
    color: COLORS.HAITI,
    fontFamily: FONTS.SEMI,
  },
  sum: { alignItems: 'center', gap: scaleHeight(8) },
  figure: { ...TEXT.row, fontFamily: FONTS.SEMI },
  footer: {
    gap: scaleHeight(12),
    paddingTop: scaleHeight(8),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 16),
  },
});
