import type { IObservableValue } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { BaseInput } from './base_input';

type Props = Omit<ComponentProps<typeof BaseInput>, 'value'> & { value: IObservableValue<string> };

/** Text field that observes its own text. A key press therefore renders only the field, and not the page around it. */
export const ObservedInput = observer(function ObservedInput({ value, ...rest }: Props) {
  return <BaseInput {...rest} value={value.get()} />;
});
