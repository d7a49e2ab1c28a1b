/*
 * Draws one contact of the address book as a row with its name, status label, address and network.
 * The contact carries only ids, so the component first looks up the product and then searches the
 * product's withdrawal configs for the network. These two results decide whether there is a row at
 * all, whether it is disabled and which label it gets. The wording comes from `contactLabel` and
 * `contactAddress`, and `BaseRow` receives the finished parts.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CryptoAddress } from '@/api/records/address_book';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { BaseText } from '../../text/base_text';
import { BaseRow, type RowAction } from '../base_row/base_row';
import { Logo } from '../base_row/logo';
import { Avatar } from './avatar';
import { contactAddress, contactLabel } from './contact_texts';

type Props = Partial<CryptoAddress> & {
  /**
   * Searched for the contact's `bankAccountId` when the contact has no crypto address.
   */
  bankAccounts?: { _id: string; description: string }[];
  isLast?: boolean;
  onPress?: () => void;
  actions?: readonly RowAction[];
};

/** Row of a contact in the address book. Empty if the app doesn't know the contact's product or network. */
export const ContactItem = memo(function ContactItem(props: Props) {
  const { name, productId, accountProviderId, favourite, imageUrl, icon, whitelistedStatus } = props;
  const product = OmsService.getProduct(productId);
  const network = product?.withdrawConfigs.find((config) => config.accountProviderId === accountProviderId);
  // A contact without an `accountProviderId` passes this check even if no network was found. Its
  // row then has no label and no network name, and it isn't disabled.
  if (!product || (accountProviderId && !network)) return <View />;

  const label = network && contactLabel(network, whitelistedStatus);
  // The two flags that disable the row are the ones for which `contactLabel` gives a reason, so a
  // disabled row also tells why.
  return (
    <BaseRow
      disabled={network?.disabled || network?.suspended}
      onPress={props.onPress}
      actions={props.actions}
      icon={<Avatar uri={imageUrl || icon} isFavorite={favourite} />}
      title={
        <View style={styles.line}>
          <BaseText numberOfLines={1} style={styles.name}>
            {name || product.fullName}
          </BaseText>
          {label ? (
            <BaseText capitalize textKey={label.text} style={[styles.label, { color: label.color }]} />
          ) : null}
        </View>
      }
      subtitle={
        <View style={styles.line}>
          <Logo uri={product.iconMobile} size={16} />
          <BaseText numberOfLines={1} ellipsizeMode="middle" style={[styles.quiet, styles.address]}>
            {contactAddress(props, props.bankAccounts)}
          </BaseText>
          <BaseText numberOfLines={1} style={[styles.quiet, styles.network]}>
            {network?.network?.toUpperCase()}
          </BaseText>
        </View>
      }
      style={styles.row}
    >
      {props.isLast ? null : <View style={styles.separator} />}
    </BaseRow>
  );
});

/**
 * The separator's left offset contains the avatar's width, `scaleHeight(40)`, and the row's
 * padding of 12 plus 10 more. Change it together with them, or the line no longer starts beside
 * the texts.
 */
const styles = StyleSheet.create({
  row: {
    height: scaleHeight(68),
    marginHorizontal: scaleWidth(8),
    paddingHorizontal: scaleWidth(12),
    backgroundColor: COLORS.WHITE,
  },
  separator: {
    position: 'absolute',
    bottom: 0,
    left: scaleWidth(22) + scaleHeight(40),
    right: scaleWidth(12),
    height: scaleHeight(1),
    backgroundColor: COLORS.MYSTIC,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
  name: { ...TEXT.row, flex: 1 },
  label: { fontFamily: FONTS.MEDIUM, fontSize: scaleFont(10) },
  quiet: { color: INK.quiet },
  address: { flex: 1 },
  network: { flexShrink: 0 },
});
