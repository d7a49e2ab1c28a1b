import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { QOVA_CONFIG } from '@/config/qova_config';
import { findPlace, type Place, type Suggestion, suggestAddresses } from '@/platform/address_search';

type Results = {
  suggestions?: Suggestion[];
  /** Does again what has failed. */
  retry?: () => void;
};

/** People type faster than an outside service should be asked. */
const TYPING_PAUSE = 300;

const { placesApiKey } = QOVA_CONFIG.googleConfig;

/** The latest choice of an address, in whichever field. */
let lastPick = {};

export function useAddressSearch(onPlace: (place: Place) => void, countries?: readonly string[]) {
  const [query, setQuery] = useState('');
  const [results, setResults] = useState<Results>({});
  const [isBusy, setIsBusy] = useState(false);
  const latest = useRef<object>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(pause.current), []);

  /** Only what was asked last is answered. */
  const ask = async <Reply>(request: () => Promise<Reply>, take: (reply: Reply) => void) => {
    const self = {};
    latest.current = self;
    setIsBusy(true);
    try {
      const reply = await request();
      if (latest.current === self) take(reply);
    } catch {
      if (latest.current === self) setResults({ retry: () => void ask(request, take) });
    } finally {
      if (latest.current === self) setIsBusy(false);
    }
  };

  const type = (text: string) => {
    setQuery(text);
    clearTimeout(pause.current);
    latest.current = undefined;
    setIsBusy(false);
    if (!text.trim()) setResults({});
    else
      pause.current = setTimeout(() => {
        void ask(
          () => suggestAddresses(text, placesApiKey, countries),
          (suggestions) => setResults({ suggestions }),
        );
      }, TYPING_PAUSE);
  };

  /** It counts also when the field has gone by the time of the answer: people look at other tabs meanwhile. */
  const pick = ({ id, text }: Suggestion) => {
    const self = {};
    lastPick = self;
    Keyboard.dismiss();
    return ask(
      () => findPlace(id, placesApiKey),
      (place) => {
        setQuery(text);
        setResults({});
        if (place && lastPick === self) onPlace(place);
      },
    );
  };

  return { query, type, pick, isBusy, ...results };
}
