import { observer } from 'mobx-react-lite';
import { BaseText } from './base_text';
import type { ObservedTextProps } from './observed_text_props';

/** Text that updates when the observables used by `read` change, without re-rendering its parent. */
export const ObservedText = observer(({ read, style }: ObservedTextProps) => (
  <BaseText style={style}>{read()}</BaseText>
));
