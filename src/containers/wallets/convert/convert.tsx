/*
 * Lets the user enter an amount in either currency, request a quote, and accept it before it
 * expires. The typed entry is kept here, while the conversion hook owns the quote, its price and
 * its state. Without a quote, the footer offers parts of the balance and the request button. With
 * one, the fields are locked, a timer runs, and the footer shows the quote with a button to
 * convert or refresh.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';
import { type ConversionPair, getConversionPair } from '@/actions/conversion/conversion_pair';
import { BaseButton } from '@/components/buttons/base_button';
import { EmptyNotice } from '@/components/empty_notice';
import { BaseInput } from '@/components/inputs/base_input';
import { useFocusAfter } from '@/components/inputs/use_focus_after';
import { BaseText } from '@/components/text/base_text';
import { ConvertTimer } from '@/components/timers/convert_timer';
import { CardPage } from '@/components/wrappers/card_page';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { formatQuoted } from '@/services/trading/quote';
import { getPartOfBalance } from '@/shared/money/amount_entry/amount_rules';
import { LabelledAmount } from '@/shared/money/amount_entry/labelled_amount';
import { PartButtons } from '@/shared/money/amount_entry/part_buttons';
import { i18n, phrase } from '@/translations';
import { useAvailable } from '../fiat/use_available';
import { cadOf, canAskForQuote, type Entry, exceedsBalance, typeCad } from './convert_form';
import { QuoteRows } from './quote_rows';
import { useConversion } from './use_conversion';
import { useRate } from './use_rate';

/** Page on which the user converts US dollars to Canadian dollars, at a price that is valid for a few seconds. */
export const Convert = () => {
  // Determined once, so the pair can't change while the page is open. The conversion is a separate
  // component because its hooks need a pair.
  const [pair] = useState(getConversionPair);
  if (pair) return <Conversion pair={pair} />;
  return (
    <CardPage title="convert:convert">
      <EmptyNotice textKey="convert:unavailable" />
    </CardPage>
  );
};

const FOCUS_AFTER_MS = 100;

const Conversion = observer(({ pair }: { pair: ConversionPair }) => {
  // Holds the USD amount, and also the CAD text if the user typed in that field. That text is
  // shown as typed instead of being recalculated.
  const [entry, setEntry] = useState<Entry>({ usd: '' });
  const { quote, price, state, loadQuote, refresh, handleExpiry, accept } = useConversion(pair);
  const currentRate = useRate();
  // A quoted price replaces the live rate, so that the CAD amount doesn't drift away from the
  // quote.
  const rate = price ?? currentRate;
  const available = useAvailable(pair.usd.productId);
  // The balance is undefined until it has loaded, and no quote can be requested before that.
  const limits = { available, minimum: pair.instrument.minimumQuantity };
  const usdField = useFocusAfter(FOCUS_AFTER_MS);
  const cadField = useRef<TextInput>(null);

  /** Requests a quote, and then shows the quoted amounts in both fields. */
  const askForQuote = async () => {
    Keyboard.dismiss();
    // Drops the typed CAD text, so that the field shows the USD amount at the quoted price. For
    // example, 100 CAD typed at a rate of 1.25 is 80 USD. If the quoted price is 1.30, the field
    // changes to 104. If no quote arrives, the entry stays as typed.
    if (await loadQuote(entry.usd)) setEntry({ usd: entry.usd });
  };
  // An expired quote can only be refreshed, for the same amount. An accepted one keeps its button,
  // but disabled, so that a second press can't convert again. The buttons for parts of the balance
  // round to 2 decimals, like the USD field.
  const footer = quote ? (
    <>
      <QuoteRows quote={quote} />
      {state === 'expired' ? (
        <BaseButton gradient text="convert:refresh" onPress={() => refresh(quote.amount)} />
      ) : (
        <BaseButton
          key={quote.receivedAt} // a press that has started before the quote was renewed must not accept the new price
          gradient
          disabled={state === 'accepted'}
          text="convert:convert"
          onPress={accept}
        />
      )}
    </>
  ) : (
    <>
      <PartButtons
        disabled={available === undefined}
        choose={(part) => setEntry({ usd: getPartOfBalance(part, { available, decimals: 2 }) })}
      />
      <BaseButton
        gradient
        disabled={!canAskForQuote(entry, limits)}
        text="convert:get_quote"
        onPress={askForQuote}
      />
    </>
  );

  // Both fields are locked while there is a quote, because its amounts must match what is shown.
  // The CAD field also needs a rate, since its input is converted to USD right away. It accepts 8
  // decimals, whereas the USD field accepts 2, so 9.99 CAD at 1.25 becomes 7.99 USD.
  return (
    <CardPage
      title="convert:convert"
      aside={
        quote ? (
          <ConvertTimer
            since={quote.receivedAt}
            finalAction={handleExpiry}
            isStopped={state === 'accepted'}
            isOver={state === 'expired'}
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
        hintMessage={phrase(i18n.t('convert:minimum', { amount: `${formatQuoted(limits.minimum)} USD` }))}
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

/**
 * The placeholder is left out because both fields show the same zero.
 */
type FieldProps = Omit<ComponentProps<typeof BaseInput>, 'placeholder'> & { symbol: string };

/**
 * The props are spread last, so a caller can override the defaults above them. The symbol is
 * passed as a phrase, since it is a finished text and not a translation key.
 */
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
  content: { gap: scaleHeight(24), paddingTop: scaleHeight(20), paddingBottom: scaleHeight(20) },
  faded: { opacity: 0.7 },
  symbol: { ...TEXT.row, marginLeft: scaleWidth(8), color: INK.quiet },
});
