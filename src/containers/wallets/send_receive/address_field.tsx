import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { CopyField } from '@/components/list_items/copy_field';
import { COLORS, TEXT } from '@/config/theme';
import type { DepositProviderConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { hasTwoFormats, shortenAddress } from '@/services/trading/crypto_address';
import { i18n, phrase } from '@/translations';

type Props = {
  symbol: string;
  network: DepositProviderConfig;
  /** Deposit address. Empty if the account has no address in the chosen format. */
  address: string;
  generate: () => void;
};

/**
 * Shows the deposit address with a copy button. If the network allows new addresses, also shows a button for creating
 * one.
 */
export function AddressField({ symbol, network, address, generate }: Props) {
  const hasReload = hasTwoFormats(network) && network.canGenerateDepositKeys;
  const shown = hasReload ? shortenAddress(address, 28, 12, 11) : shortenAddress(address, 28, 14, 13);
  return (
    <View>
      <CopyField
        label={phrase(`${i18n.t('wallet:send_receive.receive')} ${symbol}`)}
        value={address}
        placeholder={shown || i18n.t('wallet:send_receive.address_broken')}
        copyDisabled={!address.trim()}
        inputStyle={styles.address}
        styleCopyButton={hasReload && styles.besideReload}
      />
      {hasReload ? (
        <IconButton
          label="spoken:new_address"
          type="materialCommunity"
          name="reload"
          color={COLORS.PICTON_BLUE}
          onPress={generate}
          style={styles.reload}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // The font is small enough for a shortened address in capital letters to fit on one line.
  address: { fontSize: TEXT.label.fontSize },
  besideReload: { marginRight: scaleWidth(40) },
  reload: { position: 'absolute', top: scaleHeight(34), right: scaleWidth(6) },
});
