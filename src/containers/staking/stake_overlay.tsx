import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/spinner';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';

type Props = { productId: number; isBusy?: boolean; isDark?: boolean };

/**
 * Covers a product's card with a spinner until the exchange has processed the latest staking request and the card shows
 * the result.
 */
export const StakeOverlay = observer(({ productId, isBusy = false, isDark = false }: Props) => {
  const { unsettledProducts } = useStores().stakingStore;
  if (!isBusy && !unsettledProducts.includes(productId)) return null;
  return (
    <View pointerEvents="none" style={[styles.layer, isDark && styles.dark]}>
      <Spinner />
    </View>
  );
});

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE_06,
  },
  dark: { backgroundColor: COLORS.BIG_STONE_08 },
});
