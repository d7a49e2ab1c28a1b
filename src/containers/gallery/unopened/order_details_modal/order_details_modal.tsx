/*
 * Lists the details of one transaction as rows of a title and a value, inside a sheet of fixed
 * height. `figuresOf` computes the symbols and amounts, `TransactionManager` picks the status
 * icon, and the small components at the end lay out each row. The sheet has no state, so what it
 * shows follows from `data` alone. Closing and repeating are left to the callbacks of the parent.
 */
import { memo, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { Logo } from '@/components/list_items/base_row/logo';
import { timeText } from '@/components/list_items/base_row/time_text';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { Sheet } from '@/components/overlays/sheet';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, INK, TEXT } from '@/config/theme';
import { isNotchDevice, scaleHeight, scaleWidth } from '@/platform/scale';
import { FEE_DIGITS } from '@/services/trading/order_fee';
import type { TextKey } from '@/translations';
import { TransactionManager } from '@/utils/transaction_manager';
import {
  TransactionIcon,
  DepositStatus as TransactionStatus,
  TransactionType,
} from '@/utils/transaction_vocabulary';
import { figuresOf, type OrderDetailsData } from './order_details';

/**
 * Passed on so that code that opens the sheet can build `data` with these enums from the same
 * import. `TransactionStatus` is the local name of `DepositStatus`.
 */
export { TransactionStatus, TransactionType };

type Props = {
  isVisible: boolean;
  hide: () => void;
  /**
   * Pass the same object while nothing has changed. `memo` compares props by reference, so a new
   * object or a new callback renders the sheet again.
   */
  data: OrderDetailsData;
  /** Called by the button that repeats the transaction. Transfers don't have this button. */
  onPress: () => void;
};

const TITLE = 'wallet:order_details.title';

/** Sheet with the details of one transaction. Not used by any screen yet. */
export const OrderDetailsModal = memo(function OrderDetailsModal({ isVisible, hide, data, onPress }: Props) {
  // The rest goes into `figures`: amount, fee, total, price decimals and whether this is a
  // transfer. `feeSymbol` also labels the total, because a sale pays out in the quote product and
  // everything else is counted in the asset. `asset` can be undefined, in which case the row shows
  // the bare symbol.
  const { asset, symbol, quoteSymbol, feeSymbol, decimalPlaces, ...figures } = figuresOf(data);
  // A missing type counts as 0, both here and in the type row, so the icon and the label agree.
  const icon = TransactionManager.getIconByTransaction({ type: data.type ?? 0, side: data.side });
  // Lights up the badge, its icon and the status text together. That text is the side if there is
  // one, and otherwise the name of the status. A missing status is looked up as -1.
  const isMade = icon === TransactionIcon.Made;
  return (
    <Sheet isVisible={isVisible} hide={hide} name={TITLE} hasClose height={scaleHeight(565)}>
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={TITLE} style={styles.title} />
        <CloseButton onPress={hide} />
      </View>
      <FittingScroll contentContainerStyle={styles.cells}>
        <Cell title="wallet:order_details.asset">
          <Logo uri={asset?.iconMobile} size={40} />
          <DetailText>{asset ? `${asset.fullName} (${symbol})` : symbol}</DetailText>
        </Cell>
        <Cell title="wallet:order_details.type">
          <DetailText>{TransactionType[data.type ?? 0]}</DetailText>
        </Cell>
        <Cell title="wallet:order_details.amount">
          <AmountText of={{ symbol, decimalPlaces }} {...singleLine}>
            {figures.amount}
          </AmountText>
        </Cell>
        {data.price ? (
          <Cell title="wallet:order_details.price">
            <NumberText
              decimalScale={figures.priceDecimals}
              fixedDecimalScale={false}
              prefix="$"
              suffix={` ${quoteSymbol}`}
              {...singleLine}
            >
              {data.price}
            </NumberText>
          </Cell>
        ) : null}
        <Cell title="wallet:order_details.fee">
          <AmountText of={{ symbol: feeSymbol, decimalPlaces: FEE_DIGITS }} {...singleLine}>
            {figures.fee}
          </AmountText>
        </Cell>
        <Cell title="wallet:order_details.total">
          <AmountText of={{ symbol: feeSymbol, decimalPlaces }} {...singleLine}>
            {figures.total}
          </AmountText>
        </Cell>
        <Cell title="wallet:order_details.status">
          <View style={[styles.badge, isMade && styles.madeBadge]}>
            <Icons
              type="materialCommunity"
              name={icon}
              size={16}
              color={isMade ? COLORS.PICTON_BLUE : COLORS.HAITI}
            />
          </View>
          <DetailText isLit={isMade}>{data.side ?? TransactionStatus[data.status ?? -1]}</DetailText>
        </Cell>
        <Cell title="wallet:order_details.date">
          <DetailText>{timeText(data.datetime, DATE_FORMATS.ORDER_DETAILS_DATE_FORMAT)}</DetailText>
        </Cell>
      </FittingScroll>
      {figures.isTransfer ? null : (
        <BaseButton
          text="wallet:order_details.repeat_transaction"
          onPress={onPress}
          style={styles.button}
          textStyle={styles.lit}
        />
      )}
      <View style={styles.foot} />
    </Sheet>
  );
});

/**
 * `accessible` makes the row one element for screen readers, so the title is read together with
 * its value. The title takes 40% of the width and the value 60%, which aligns the values of all
 * rows.
 */
const Cell = ({ title, children }: PropsWithChildren<{ title: TextKey }>) => (
  <View accessible style={styles.cell}>
    <BaseText capitalize textKey={title} style={styles.name} />
    <View style={styles.fact}>{children}</View>
  </View>
);

/**
 * `children` is optional because an enum lookup for an unknown number gives undefined, and the row
 * then has an empty value. The text stays on one line and shrinks to fit beside a logo or badge.
 */
const DetailText = ({ isLit, children }: { isLit?: boolean; children?: string }) => (
  <BaseText numberOfLines={1} style={[styles.text, isLit && styles.lit]}>
    {children}
  </BaseText>
);

/**
 * `cells` spreads the rows over the free height and keeps a gap between them when space is short.
 * The badge uses `scaleHeight` for its width too, which keeps it square, and its radius of half
 * that size makes it round. `foot` is an empty spacer that is taller on devices with a notch.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: scaleWidth(20) },
  title: { ...TEXT.title, flex: 1 },
  cells: {
    flexGrow: 1,
    justifyContent: 'space-around',
    gap: scaleHeight(10),
    paddingVertical: scaleHeight(14),
    paddingHorizontal: scaleWidth(20),
  },
  cell: { flexDirection: 'row', alignItems: 'center' },
  name: { ...TEXT.caption, width: '40%', color: INK.quiet },
  fact: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), width: '60%' },
  text: { ...TEXT.row, flexShrink: 1 },
  lit: { color: INK.link },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(28),
    height: scaleHeight(28),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.CATSKILL,
  },
  madeBadge: { backgroundColor: COLORS.PICTON_BLUE_01 },
  button: {
    width: 'auto',
    marginHorizontal: scaleWidth(20),
    borderWidth: 1.5,
    borderColor: COLORS.PICTON_BLUE,
  },
  foot: { height: scaleHeight(isNotchDevice ? 35 : 26) },
});

/**
 * Shared by the number texts, which don't go through `DetailText`. It reads `styles.text` as soon
 * as the module loads, so it must stay below `styles`. The component above can still use it, since
 * it reads it only when rendering.
 */
const singleLine = { numberOfLines: 1, style: styles.text };
