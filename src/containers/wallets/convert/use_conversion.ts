import { useRef, useState } from 'react';
import type { ConversionPair } from '@/actions/conversion/conversion_pair';
import { convert } from '@/actions/conversion/convert';
import { requestQuote } from '@/actions/conversion/request_quote';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { isExpired, type Quote } from '@/services/trading/quote';
import { useStores } from '@/stores/context';

/** Maximum number of times that an expired quote is renewed automatically. */
const MAX_RENEWALS = 2;

/** Returns the current quote, and the functions that request, renew and accept one. */
export function useConversion(pair: ConversionPair) {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const [quote, setQuote] = useState<Quote>();
  /**
   * State of the current quote. Only an open quote can be accepted. After a failed conversion, the quote counts as
   * expired.
   */
  const [state, setState] = useState<'open' | 'accepted' | 'expired'>('open');
  /** Price of the latest quote, which is kept while a new quote is loading. */
  const [price, setPrice] = useState<Quote['price']>();
  const renewalsLeft = useRef(MAX_RENEWALS);

  /** Requests a quote. Returns true if the request succeeded. */
  const loadQuote = async (amount: string): Promise<boolean> => {
    setQuote(undefined);
    const next = await requestQuote(appStore, pair, amount);
    const isLate = !!next && isExpired(next);
    if (isLate && renewalsLeft.current) {
      renewalsLeft.current -= 1;
      return loadQuote(amount);
    }
    setState(isLate ? 'expired' : 'open');
    setQuote(next);
    if (next) setPrice(next.price);
    return !!next;
  };

  const refresh = (amount: string) => {
    renewalsLeft.current = MAX_RENEWALS;
    return loadQuote(amount);
  };

  const handleExpiry = () => {
    if (!quote || state !== 'open') return;
    if (!renewalsLeft.current) return setState('expired');
    renewalsLeft.current -= 1;
    void loadQuote(quote.amount);
  };

  const accept = async () => {
    if (!quote || state !== 'open') return;
    setState('accepted');
    if (!(await convert(appStore, pair, quote))) setState('expired');
    else if (navigation.isFocused()) navigation.goBack();
  };

  return { quote, price, state, loadQuote, refresh, handleExpiry, accept };
}
