/*
 * Shows the network in use and lets the user switch to another of the asset's networks. The
 * component itself stores only whether the list is open: the network comes in as a prop, and a
 * choice goes out as an id through `choose`.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { CopyField } from '@/components/list_items/copy_field';
import { ChoosingProviderModal } from '@/components/modals/choosing_provider_modal/choosing_provider_modal';
import { COLORS } from '@/config/theme';
import type { ProductConfig, ProviderConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = {
  product: ProductConfig;
  /**
   * Current network. If it is suspended, the field shows an error, even when there is no other
   * network to choose.
   */
  network: ProviderConfig;
  /** All networks that the user can choose. */
  networks: readonly ProviderConfig[];
  /** Called only if the user chooses a network other than the current one. */
  choose: (accountProviderId: number) => void;
};

/** Shows the current network. If the asset has several networks, a press opens a list of them. */
export function NetworkField({ product, network, networks, choose }: Props) {
  const [isChoosing, setChoosing] = useState(false);
  const hide = () => setChoosing(false);
  // With a single network there is nothing to switch to, so the field loses its button role, its
  // arrow and its response to presses.
  const isOnly = networks.length === 1;
  return (
    <>
      <TouchableOpacity
        accessibilityRole={isOnly ? undefined : 'button'}
        activeOpacity={0.7}
        disabled={isOnly}
        onPress={withOpener(() => setChoosing(true))}
      >
        <CopyField
          copyDisabled
          label="wallet:providers.network"
          value={network.network}
          errorMessage={network.suspended ? 'send_receive:suspended_network_error' : undefined}
        />
        {isOnly ? null : (
          <Icons
            type="material"
            name="keyboard-arrow-down"
            size={26}
            color={COLORS.RHINO}
            style={styles.arrow}
          />
        )}
      </TouchableOpacity>
      <ChoosingProviderModal
        isVisible={isChoosing}
        hide={hide}
        icon={product.iconMobile}
        assetName={product.fullName}
        symbol={product.symbol}
        providers={networks}
        onPress={(id) => {
          // Comes before the comparison, so that picking the current network again still closes
          // the list.
          hide();
          if (id !== network.accountProviderId) choose(id);
        }}
      />
    </>
  );
}

/**
 * Absolute positioning lays the arrow over the field, so it takes no space in the layout.
 */
const styles = StyleSheet.create({
  arrow: { position: 'absolute', top: scaleHeight(30), right: scaleWidth(4) },
});
