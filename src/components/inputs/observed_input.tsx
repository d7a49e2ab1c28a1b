import type { IObservableValue } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { BaseInput } from './base_input';

type Props = Omit<ComponentProps<typeof BaseInput>, 'value'> & { value: IObservableValue<string> };

/** A field that observes its text, so that a key press renders the field and not the page around it. */
export const ObservedInput = observer(function ObservedInput({ value, ...rest }: Props) {
  return <BaseInput {...rest} value={value.get()} />;
});
