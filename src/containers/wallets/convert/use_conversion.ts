import { useRef, useState } from 'react';
import type { ConversionPair } from '@/actions/conversion/conversion_pair';
import { convert } from '@/actions/conversion/convert';
import { requestQuote } from '@/actions/conversion/request_quote';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { isExpired, type Quote } from '@/services/trading/quote';
import { useStores } from '@/stores/context';

/** So often a quote that has run out is replaced by itself. */
const REPEATS = 2;

/** A quote, and what becomes of it. */
export function useConversion(pair: ConversionPair) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const [quote, setQuote] = useState<Quote>();
  /** A quote that was taken, or has run out, serves no more. */
  const [state, setState] = useState<'open' | 'taken' | 'spent'>('open');
  /** As it was quoted last. */
  const [price, setPrice] = useState<Quote['price']>();
  const repeats = useRef(REPEATS);

  /** Gives whether there is one. */
  const ask = async (amount: string): Promise<boolean> => {
    setQuote(undefined);
    const next = await requestQuote(appStore, pair, amount);
    const isLate = !!next && isExpired(next);
    if (isLate && repeats.current) {
      repeats.current -= 1;
      return ask(amount);
    }
    setState(isLate ? 'spent' : 'open');
    setQuote(next);
    if (next) setPrice(next.price);
    return !!next;
  };

  const refresh = (amount: string) => {
    repeats.current = REPEATS;
    return ask(amount);
  };

  const runOut = () => {
    if (!quote || state !== 'open') return;
    if (!repeats.current) return setState('spent');
    repeats.current -= 1;
    void ask(quote.amount);
  };

  const accept = async () => {
    if (!quote || state !== 'open') return;
    setState('taken');
    if (!(await convert(appStore, pair, quote))) setState('spent');
    else if (navigation.isFocused()) navigation.goBack();
  };

  return { quote, price, state, ask, refresh, runOut, accept };
}
