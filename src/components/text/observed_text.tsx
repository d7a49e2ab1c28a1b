import { observer } from 'mobx-react-lite';
import { BaseText } from './base_text';
import type { ObservedTextProps } from './observed_text_props';

/** A text that follows what it reads, while whatever holds it stays as it was drawn. */
export const ObservedText = observer(({ read, style }: ObservedTextProps) => (
  <BaseText style={style}>{read()}</BaseText>
));
