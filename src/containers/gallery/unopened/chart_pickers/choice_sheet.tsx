import { useState } from 'react';
import { SymbolSheet } from '@/components/modals/currency_choosing_modal/symbol_sheet';
import type { TextKey } from '@/translations';
import type { Choice } from './chart_choices';

type Props<Value> = {
  title: TextKey;
  isVisible: boolean;
  hide: () => void;
  choices: readonly Choice<Value>[];
  value: Value;
  /** Called with the chosen value. This function must also hide the sheet. */
  confirm: (value: Value) => void;
};

/**
 * Sheet with a wheel from which the user chooses one of a few values. The wheel keeps its position if the user closes
 * the sheet without confirming.
 */
export function ChoiceSheet<Value>({ choices, value, confirm, ...sheet }: Props<Value>) {
  const [previousValue, setPreviousValue] = useState(value);
  const [wheelValue, setWheelValue] = useState(value);
  if (previousValue !== value) {
    setPreviousValue(value);
    setWheelValue(value);
  }
  const find = (label: string) => choices.find((choice) => choice.label === label)?.value ?? value;
  return (
    <SymbolSheet
      {...sheet}
      symbols={choices.map(({ label }) => label)}
      defaultActive={choices.find((choice) => choice.value === wheelValue)?.label ?? ''}
      onTurn={(label) => setWheelValue(find(label))}
      confirm={(label) => confirm(find(label))}
    />
  );
}
