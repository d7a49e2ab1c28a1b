import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { QOVA_CONFIG } from '@/config/qova_config';
import { useLatest } from '@/listeners/use_latest';
import { findPlace, type Suggestion, suggestAddresses } from '@/platform/address_search';
import { hasFocusedField } from '@/platform/focused_field';
import { type AddressDraft, parsePlace } from './address_record';

type Results = {
  suggestions?: Suggestion[];
  /**
   * Repeats the latest request if it has failed: either the search for addresses, or loading the details of the chosen
   * address.
   */
  retry?: () => void;
  /** True if the results arrived while the user was typing in another field, which they would cover. */
  isPostponed?: boolean;
};

/** Delay in ms between the last keystroke and the search. It limits the number of requests to the places service. */
const TYPING_PAUSE = 300;

const { placesApiKey } = QOVA_CONFIG.googleConfig;

/**
 * Identifies the address that the user chose last, in any address field. If the details of an earlier choice arrive
 * later, they are ignored.
 */
let lastPick = {};

export function useAddressSearch(
  { unit }: AddressDraft,
  setAddress: (address: AddressDraft) => void,
  countries?: readonly string[],
) {
  const field = useRef<TextInput>(null);
  const [query, setQuery] = useState('');
  const [results, setResults] = useState<Results>({});
  const [isBusy, setIsBusy] = useState(false);
  const latest = useRef<object>(undefined);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const getCurrentUnit = useLatest(() => unit);

  useEffect(() => () => clearTimeout(pause.current), []);

  const show = (found: Results) =>
    setResults({ ...found, isPostponed: hasFocusedField() && !field.current?.isFocused() });

  /** Sends a request, and ignores its response if the user has typed or chosen something else in the meantime. */
  const runLatest = async <Reply>(request: () => Promise<Reply>, take: (reply: Reply) => void) => {
    const self = {};
    latest.current = self;
    setIsBusy(true);
    try {
      const reply = await request();
      if (latest.current === self) take(reply);
    } catch {
      if (latest.current === self) show({ retry: () => void runLatest(request, take) });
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
          (suggestions) => show({ suggestions }),
        );
      }, TYPING_PAUSE);
  };

  /**
   * Loads the details of a suggested address and fills them in, even if the search field has closed in the meantime.
   * Keeps the unit number only if the user has entered it since choosing the address. An earlier number belongs to the
   * previous address.
   */
  const pick = ({ id, text }: Suggestion) => {
    const self = {};
    lastPick = self;
    Keyboard.dismiss();
    return runLatest(
      () => findPlace(id, placesApiKey),
      (place) => {
        setQuery(text);
        setResults({});
        if (!place || lastPick !== self) return;
        const currentUnit = getCurrentUnit();
        setAddress(parsePlace(place, currentUnit === unit ? '' : currentUnit));
      },
    );
  };

  /** Shows postponed results. Call this when the user returns to the search field. */
  const showPostponed = () => setResults((found) => ({ ...found, isPostponed: false }));

  return { field, query, type, pick, isBusy, showPostponed, ...results };
}
