import type { ComponentProps } from 'react';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { decimal } from '@/utils/decimal';

type Props = Omit<ComponentProps<typeof NumberText>, 'children'> & { value?: number | string };

/** An amount of money, never rounded up; a dash while it is unknown. */
export const Figure = ({ value, decimalScale = 2, style, ...look }: Props) =>
  value === undefined ? (
    <BaseText textKey="common:none" style={style} />
  ) : (
    <NumberText decimalScale={decimalScale} style={style} {...look}>
      {decimal(value).dp(decimalScale)}
    </NumberText>
  );
