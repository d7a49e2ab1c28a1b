/*
 * Shows the wallet's activity in a sheet that snaps to fixed stops. The active filter lives in the
 * utils store and sets both the title and the list that is showing; the other lists stay mounted.
 * The header button hands the choices to the store's chooser, whose press handlers write the new
 * filter back, and the observer then renders again. The sheet and its lists receive the same
 * `position` value. Cancelling a withdrawal also reloads the balance through `refresh`.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { cancelWithdrawal } from '@/actions/funds/cancel_withdrawal';
import { BaseButton } from '@/components/buttons/base_button';
import { IconButton } from '@/components/buttons/icon_button';
import { SnapSheet } from '@/components/snap_sheet/snap_sheet';
import { BaseText } from '@/components/text/base_text';
import { COLORS, TEXT } from '@/config/theme';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { Radio } from '@/stores/utils_store';
import type { TextKey } from '@/translations';
import { Deposits, Trades, Transactions, Withdrawals } from '../activity/lists';
import { SHEET_STOPS } from '../sheet_stops';
import { getBalanceKey } from '../use_wallet';

/**
 * The Record type demands a title for each Radio value, so a new filter doesn't compile until it
 * has one.
 */
const FILTERS: Record<Radio, TextKey> = {
  [Radio.Transactions]: 'wallet:transactions',
  [Radio.Trades]: 'wallet:trades',
  [Radio.Withdrawals]: 'wallet:withdrawals',
  [Radio.Deposits]: 'wallet:deposits',
};
/**
 * Sets the order in the chooser. The compiler doesn't check that it is complete, so a new filter
 * must be added here too.
 */
const CHOICES = [Radio.Transactions, Radio.Trades, Radio.Withdrawals, Radio.Deposits];

type Props = {
  product: ProductConfig;
  position: SharedValue<number>;
  opensHigher: boolean;
  /** Opens the product's staking page. Undefined if the user can't stake the product. */
  stake?: () => void;
  /** Reloads the wallet's balance and value. */
  refresh: () => void;
};

/** Sheet with the wallet's activity. Shows one of four lists: all transactions, trades, deposits or withdrawals. */
export const ActivitySheet = observer(({ product, position, opensHigher, stake, refresh }: Props) => {
  const appStore = useStores();
  const { userStore, utilsStore } = appStore;
  // `setActiveFilter` is called detached from its store, so it must not rely on an unbound `this`.
  const { activeFilterWallet: active, setActiveFilter } = utilsStore;
  const { accountId } = userStore;
  const { productId, decimalPlaces, type } = product;

  const chooseFilter = () =>
    utilsStore.setChooserData({
      title: 'wallet:filter_title',
      data: CHOICES.map((filter) => ({
        title: FILTERS[filter],
        active: filter === active,
        onPress: () => setActiveFilter(filter),
      })),
    });
  // `showing` is true for one list at a time, since each call below passes a different filter.
  // `getBalanceKey` runs during render, so the observer can react to observable store values that
  // it reads.
  const getListProps = (filter: Radio) => ({
    accountId,
    productId,
    balanceKey: getBalanceKey(userStore, productId),
    decimalPlaces,
    showing: filter === active,
    sharedVal: position,
    scrollUpPixelsValue: SHEET_STOPS[0],
  });

  // `first` is an index into SHEET_STOPS: 1 opens the sheet at the second stop, 0 at the first.
  return (
    <SnapSheet
      stops={SHEET_STOPS}
      first={opensHigher ? 1 : 0}
      position={position}
      slidesIn={platformOS.isIOS}
      isBarFixed={type === ProductType.NationalCurrency}
    >
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={FILTERS[active]} style={styles.title} />
        {stake ? (
          <BaseButton
            gradient
            text="staking:common.stake"
            onPress={stake}
            style={styles.stake}
            gradientStyle={styles.stake}
            textStyle={TEXT.label}
          />
        ) : null}
        <IconButton
          label="wallet:filter_title"
          type="ionicons"
          name="options-sharp"
          color={COLORS.WHITE}
          onPress={chooseFilter}
        />
      </View>
      {/* Each account gets its own lists, so that they never show a different account's activity. */}
      <View key={accountId} style={styles.lists}>
        <Transactions {...getListProps(Radio.Transactions)} />
        <Trades {...getListProps(Radio.Trades)} />
        <Deposits {...getListProps(Radio.Deposits)} />
        <Withdrawals
          {...getListProps(Radio.Withdrawals)}
          cancelWithdrawal={async (requestCode) => {
            // The reload runs even if the result is false, and it isn't awaited. If the call
            // throws, the reload is skipped and the error goes to the caller in the list.
            const isCancelled = await cancelWithdrawal(appStore, requestCode);
            refresh();
            return isCancelled;
          }}
        />
      </View>
    </SnapSheet>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(14),
    height: scaleHeight(40),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(20),
  },
  title: { ...TEXT.title, flex: 1, color: COLORS.WHITE },
  stake: { width: scaleWidth(84), height: scaleHeight(32), borderRadius: scaleHeight(8) },
  lists: { flex: 1 },
});
