import { useState } from 'react';
import type { TextKey } from '@/translations';
import { SymbolSheet } from '../currency_choosing_modal/symbol_sheet';
import type { Choice } from './chart_choices';

type Props<Value> = {
  title: TextKey;
  isVisible: boolean;
  hide: () => void;
  choices: readonly Choice<Value>[];
  value: Value;
  /** The caller hides the sheet. */
  confirm: (value: Value) => void;
};

/** One of a few named values. A wheel that was turned and not confirmed stands where it was left. */
export function ChoiceSheet<Value>({ choices, value, confirm, ...sheet }: Props<Value>) {
  const [known, setKnown] = useState(value);
  const [turned, setTurned] = useState(value);
  if (known !== value) {
    setKnown(value);
    setTurned(value);
  }
  const find = (label: string) => choices.find((choice) => choice.label === label)?.value ?? value;
  return (
    <SymbolSheet
      {...sheet}
      symbols={choices.map(({ label }) => label)}
      defaultActive={choices.find((choice) => choice.value === turned)?.label ?? ''}
      onTurn={(label) => setTurned(find(label))}
      confirm={(label) => confirm(find(label))}
    />
  );
}
