import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { QOVA_CONFIG } from '@/config/qova_config';
import { findPlace, type Place, type Suggestion, suggestAddresses } from '@/platform/address_search';

type Results = {
  suggestions?: Suggestion[];
  /**
   * Repeats the latest request if it has failed: either the search for addresses, or loading the details of the chosen
   * address.
   */
  retry?: () => void;
};

/** Delay in ms between the last keystroke and the search. It limits the number of requests to the places service. */
const TYPING_PAUSE = 300;

const { placesApiKey } = QOVA_CONFIG.googleConfig;

/**
 * Identifies the address that the user chose last, in any address field. If the details of an earlier choice arrive
 * later, they are ignored.
 */
let lastPick = {};

export function useAddressSearch(onPlace: (place: Place) => void, countries?: readonly string[]) {
  const [query, setQuery] = useState('');
  const [results, setResults] = useState<Results>({});
  const [isBusy, setIsBusy] = useState(false);
  const latest = useRef<object>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(pause.current), []);

  /** Sends a request, and ignores its response if the user has typed or chosen something else in the meantime. */
  const runLatest = async <Reply>(request: () => Promise<Reply>, take: (reply: Reply) => void) => {
    const self = {};
    latest.current = self;
    setIsBusy(true);
    try {
      const reply = await request();
      if (latest.current === self) take(reply);
    } catch {
      if (latest.current === self) setResults({ retry: () => void runLatest(request, take) });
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
        void runLatest(
          () => suggestAddresses(text, placesApiKey, countries),
          (suggestions) => setResults({ suggestions }),
        );
      }, TYPING_PAUSE);
  };

  /** Loads the details of a suggested address. Calls `onPlace` even if the search field has closed in the meantime. */
  const pick = ({ id, text }: Suggestion) => {
    const self = {};
    lastPick = self;
    Keyboard.dismiss();
    return runLatest(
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
