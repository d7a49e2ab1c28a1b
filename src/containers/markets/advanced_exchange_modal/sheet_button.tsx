/*
 * Shows the button that places the order, coloured by side, and a bar for using part of the
 * balance. Pressing a part only edits the order through `withPart`; nothing is sent until the
 * button is pressed.
 */
import { BaseButton } from '@/components/buttons/base_button';
import { PageFooter } from '@/components/wrappers/page_footer';
import { COLORS } from '@/config/theme';
import { OrderSide } from '@/services/trading/order_vocabulary';
import { PercentageBar } from '../order_parts/percentage_bar';
import { buttonText, withPart } from './sheet_order';
import type { useSheetOrder } from './use_sheet_order';

/**
 * Derived from the hook's return type, so a change there surfaces here as a type error.
 */
type Props = Pick<ReturnType<typeof useSheetOrder>, 'order' | 'market' | 'edit' | 'place' | 'canPlace'>;

/** Sends the order; below it parts of the balance. */
export const SheetButton = ({ order, market, edit, place, canPlace }: Props) => (
  <PageFooter>
    <BaseButton
      gradient
      gradientColors={
        order.side === OrderSide.Buy ? [COLORS.DOWNY, COLORS.KEPPEL] : [COLORS.FROLY, COLORS.MANDY]
      }
      disabled={!canPlace}
      onPress={place}
      text={buttonText(order, market)}
    />
    <PercentageBar
      onPercentPress={(part) => edit((now, newest) => withPart(now, part, newest))}
      orderSide={order.side}
    />
  </PageFooter>
);
