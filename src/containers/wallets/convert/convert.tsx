import { observer } from 'mobx-react-lite';
import { type ComponentProps, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { type ConversionPair, getConversionPair } from '@/actions/conversion/conversion_pair';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { useFocusAfter } from '@/components/inputs/use_focus_after';
import { Shield } from '@/components/overlays/shield';
import { BaseText } from '@/components/text/base_text';
import { ConvertTimer } from '@/components/timers/convert_timer';
import { CardPage } from '@/components/wrappers/card_page';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { MathService } from '@/services/math_service';
import { LabelledAmount } from '@/shared/money/amount_entry/labelled_amount';
import { PartButtons } from '@/shared/money/amount_entry/part_buttons';
import { i18n, phrase } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { useAvailable } from '../fiat/use_available';
import { cadOf, canAskForQuote, type Entry, exceedsBalance, typeCad } from './convert_form';
import { QuoteRows } from './quote_rows';
import { useConversion } from './use_conversion';
import { useRate } from './use_rate';

/** Sells US dollars for Canadian ones, at a price that holds for some seconds. */
export const Convert = () => {
  const [pair] = useState(getConversionPair);
  if (pair) return <Conversion pair={pair} />;
  return (
    <CardPage title="convert:convert">
      <BaseText textKey="convert:unavailable" style={styles.unavailable} />
    </CardPage>
  );
};

const FOCUS_AFTER_MS = 100;

const Conversion = observer(({ pair }: { pair: ConversionPair }) => {
  const [entry, setEntry] = useState<Entry>({ usd: '' });
  const { quote, price, state, ask, refresh, runOut, accept } = useConversion(pair);
  const usualRate = useRate();
  const rate = price ?? usualRate;
  const available = useAvailable(pair.usd.productId);
  const limits = { available, minimum: pair.instrument.minimumQuantity };
  const usdField = useFocusAfter(FOCUS_AFTER_MS);
  const cadField = useRef<TextInput>(null);

  /** Whatever was typed, the fields then hold what is exchanged. */
  const askForQuote = async () => {
    Keyboard.dismiss();
    if (await ask(entry.usd)) setEntry({ usd: entry.usd });
  };
  const footer = quote ? (
    <>
      <QuoteRows quote={quote} />
      <View>
        {state === 'spent' ? (
          <BaseButton gradient text="convert:refresh" onPress={() => refresh(quote.amount)} />
        ) : (
          <BaseButton gradient disabled={state === 'taken'} text="convert:convert" onPress={accept} />
        )}
        {/* it stands where the quote was asked for: nobody takes one unread */}
        <Shield />
      </View>
    </>
  ) : (
    <>
      <PartButtons
        disabled={available === undefined}
        choose={(part) => setEntry({ usd: MathService.multiply(available ?? 0, part, 2) })}
      />
      <BaseButton
        gradient
        disabled={!canAskForQuote(entry, limits)}
        text="convert:get_quote"
        onPress={askForQuote}
      />
    </>
  );

  return (
    <CardPage
      title="convert:convert"
      aside={
        quote ? (
          <ConvertTimer
            since={quote.receivedAt}
            finalAction={runOut}
            isStopped={state === 'taken'}
            isOver={state === 'spent'}
          />
        ) : null
      }
      contentContainerStyle={styles.content}
      footer={footer}
    >
      <DollarField
        symbol="USD"
        refProp={usdField}
        label="convert:usd_amount"
        returnKeyType="next"
        disabled={!!quote}
        value={entry.usd}
        decimals={2}
        onChangeText={(usd) => setEntry({ usd })}
        onSubmitEditing={() => cadField.current?.focus()}
        errorMessage={exceedsBalance(entry, limits) ? 'convert:error' : undefined}
        hintMessage={phrase(i18n.t('convert:minimum', { amount: amountText(limits.minimum, pair.usd) }))}
      />
      <DollarField
        symbol="CAD"
        refProp={cadField}
        label="convert:cad_amount"
        disabled={!!quote || !rate}
        value={cadOf(entry, rate)}
        decimals={8}
        onChangeText={(cad) => rate && setEntry(typeCad(cad, rate))}
      />
      {quote ? null : (
        <LabelledAmount
          label="simple_trading:your_balance"
          of={pair.usd}
          icon={pair.usd.iconMobile}
          amount={available}
        />
      )}
    </CardPage>
  );
});

type FieldProps = Omit<ComponentProps<typeof BaseInput>, 'placeholder'> & { symbol: string };

const DollarField = ({ symbol, ...field }: FieldProps) => (
  <BaseInput
    placeholder="common:zero"
    keyboardType="numeric"
    addCommasToValue
    autoComplete="off"
    wrapperStyle={field.disabled && styles.faded}
    {...field}
  >
    <BaseText textKey={phrase(symbol)} style={styles.symbol} />
  </BaseInput>
);

const styles = StyleSheet.create({
  unavailable: { ...TEXT.body, marginTop: scaleHeight(60), textAlign: 'center', color: INK.quiet },
  content: { gap: scaleHeight(24), paddingTop: scaleHeight(20), paddingBottom: scaleHeight(20) },
  faded: { opacity: 0.7 },
  symbol: { ...TEXT.row, marginLeft: scaleWidth(8), color: INK.quiet },
});
