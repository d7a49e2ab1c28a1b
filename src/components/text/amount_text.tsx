import { type AmountLook, amountText, type Unit } from '@/utils/amount_text';
import type { BigNumber } from '@/utils/decimal';
import { FormattedNumber, type FormattedNumberProps } from './formatted_number';

type Props = FormattedNumberProps &
  AmountLook & {
    /** Undefined or null until the amount is known. */
    children?: BigNumber.Value | null;
    /** Product or currency of the amount. */
    of?: Unit;
  };

/** Shows an amount of a product or currency. */
export const AmountText = ({ children, of, prefix, isBare, ...rest }: Props) => (
  <FormattedNumber {...rest}>{amountText(children, of, { prefix, isBare })}</FormattedNumber>
);
