import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { cardStyles } from '@/components/overlays/card_styles';
import { CentredModal } from '@/components/overlays/centred_modal';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import type { DepositProviderConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { ADDRESS_FORMATS, addressInKey, shortenAddress } from '@/services/trading/crypto_address';
import { i18n } from '@/translations';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /**
   * Deposit keys that the engine has issued, latest first. A deposit key is a string that contains one or two
   * addresses.
   */
  addresses: readonly string[];
  activeProvider?: DepositProviderConfig;
  /** Format of the addresses to show: 0 for legacy, 1 for segwit. Has no effect on networks with a single format. */
  activeTabBottomIndex: number;
  activeAddressIndex: number;
  /** Called with the index of the chosen item of `addresses`. This function must also hide the sheet. */
  setActiveAddressIndex: (index: number) => void;
};

/**
 * Lets the user choose from all deposit addresses that were issued for a network. Old addresses are offered because
 * deposits to them still reach the account.
 */
export function ChoosingAddressesModal({
  isVisible,
  hide,
  addresses,
  activeProvider,
  activeTabBottomIndex,
  activeAddressIndex,
  setActiveAddressIndex,
}: Props) {
  if (!activeProvider) return null;
  const format = ADDRESS_FORMATS[activeTabBottomIndex ? 1 : 0];
  const texts = addresses.map((key) => addressInKey(key, activeProvider, format));
  return (
    <CentredModal isVisible={isVisible} hide={hide} name="send_receive:addresses" style={styles.card}>
      <BaseText accessibilityRole="header" textKey="send_receive:addresses" style={styles.title} />
      <ScrollView>
        {texts.map((address, index) => {
          const isActive = index === activeAddressIndex;
          if (index && !address && !texts[index - 1]) return null;
          return (
            <TouchableOpacity
              key={addresses[index]}
              accessibilityRole="radio"
              activeOpacity={0.7}
              aria-checked={isActive}
              onPress={() => setActiveAddressIndex(index)}
              style={styles.row}
            >
              <View style={[styles.mark, isActive && styles.active]} />
              <BaseText style={styles.address}>
                {shortenAddress(address, 24, 12, 11) || i18n.t('wallet:send_receive.address_broken')}
              </BaseText>
            </TouchableOpacity>
          );
        })}
      </ScrollView>
    </CentredModal>
  );
}

const styles = StyleSheet.create({
  card: { height: scaleHeight(400), paddingVertical: scaleHeight(20), paddingHorizontal: scaleWidth(16) },
  title: { ...cardStyles.centredTitle, marginBottom: scaleHeight(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(12), minHeight: scaleHeight(50) },
  mark: {
    width: scaleHeight(20),
    height: scaleHeight(20),
    borderRadius: scaleHeight(10),
    borderWidth: 1,
    borderColor: INK.quiet,
  },
  active: { borderWidth: scaleHeight(6), borderColor: COLORS.PICTON_BLUE },
  address: TEXT.row,
});
