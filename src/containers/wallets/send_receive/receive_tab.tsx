/*
 * Draws the deposit side of an asset from a `Receiving` object: the address as QR code and text,
 * the network, earlier addresses and a form for a missing deposit. The address isn't stored here
 * but worked out on each render from the keys, the index, the network and the format, so the code
 * and the text can't show different addresses. Local state covers only whether the two modals are
 * open; other actions go to `receiving` or `chooseNetwork`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkButton } from '@/components/buttons/link_button';
import { EmptyNotice } from '@/components/empty_notice';
import { CopyField } from '@/components/list_items/copy_field';
import { LoadingNotice } from '@/components/loading_notice';
import { ChoosingAddressesModal } from '@/components/modals/choosing_addresses_modal';
import { QrCode } from '@/components/qr_code';
import { BaseTopTabs } from '@/components/tabs/base_top_tabs';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { ADDRESS_FORMATS, addressInKey, hasTwoFormats } from '@/services/trading/crypto_address';
import { ConnectionNotice } from '@/shared/connection_notice';
import { i18n } from '@/translations';
import { MissingDepositCrypto } from '../missing_deposit/missing_deposit_crypto';
import { AddressField } from './address_field';
import { AssetTitle } from './asset_title';
import { NetworkField } from './network_field';
import type { Receiving } from './use_receive';

type Props = { product: ProductConfig; receiving: Receiving; chooseNetwork: (id: number) => void };

/** Tab that shows the address for deposits of an asset. */
export function ReceiveTab({ product, receiving, chooseNetwork }: Props) {
  const { network, networks, loadState, format, index, isSettling } = receiving;
  const [isChoosing, setChoosing] = useState(false);
  const [isReporting, setReporting] = useState(false);
  // Stands after the hooks, because React needs the same hooks to run in the same order on each
  // render, even when there is no network.
  if (!network) return <EmptyNotice textKey="wallet:deposit_denied" />;

  // Without loaded data the list of keys is empty, so the link to previous addresses stays hidden.
  const { keys = [], tag, memo } = loadState.data ?? {};
  // A tag or memo, even an empty one, removes the QR code. The code would hold only the address,
  // and a sender who scans it could miss the tag. For `rAddress?dt=`, the tag is '', which still
  // counts.
  const isTagged = tag !== undefined || memo !== undefined;
  const address = addressInKey(keys[index], network, format);
  // Three cases decide the upper part: loaded data is shown even on a suspended network, a
  // suspended network without data leaves the space out, and otherwise the loading or connection
  // notice fills it.
  return (
    <>
      <AssetTitle title="wallet:send_receive.receive" product={product} />
      {loadState.data ? (
        <>
          {isTagged ? null : (
            <View style={styles.code}>
              {address && !isSettling ? <QrCode value={address} size={scaleWidth(200)} /> : null}
            </View>
          )}
          {hasTwoFormats(network) ? (
            <BaseTopTabs
              tabs={['wallet:send_receive.legacy', 'wallet:send_receive.segwit']}
              activeTabIndex={ADDRESS_FORMATS.indexOf(format)}
              setActiveTab={(chosen) => {
                // Layout animations apply to the next layout change, so this call comes before the
                // change of format.
                animateLayout();
                // The pressed tab's position is an index into `ADDRESS_FORMATS`, so the tab labels
                // must stay in that order. An index outside the list keeps the current format.
                receiving.setFormat(ADDRESS_FORMATS[chosen] ?? format);
              }}
              withoutUnderline
              tabsWrapperStyle={styles.formats}
            />
          ) : null}
          <AddressField
            symbol={product.symbol}
            network={network}
            address={address}
            generate={receiving.generate}
          />
          {tag === undefined ? null : <CopyField label="send_receive:destination_tag" value={tag} />}
          {memo === undefined ? null : <CopyField label="send_receive:memo" value={memo} />}
        </>
      ) : network.suspended ? null : (
        <View style={styles.notice}>
          <ConnectionNotice style={styles.noConnection}>
            <LoadingNotice {...loadState} />
          </ConnectionNotice>
        </View>
      )}
      <NetworkField product={product} network={network} networks={networks} choose={chooseNetwork} />
      {keys.length > 1 ? (
        <LinkButton
          text="send_receive:see_previous_addresses"
          onPress={() => setChoosing(true)}
          style={styles.link}
        />
      ) : null}
      {network.note ? (
        <View style={styles.note}>
          <BaseText style={styles.noteText}>
            <BaseText style={[styles.noteText, styles.strong]}>{i18n.t('send_receive:note')}</BaseText>
            {network.note}
          </BaseText>
        </View>
      ) : null}
      <LinkButton
        text="send_receive:missing_deposit"
        onPress={() => setReporting(true)}
        style={styles.link}
      />
      <ChoosingAddressesModal
        isVisible={isChoosing}
        hide={() => setChoosing(false)}
        addresses={keys}
        activeProvider={network}
        activeTabBottomIndex={ADDRESS_FORMATS.indexOf(format)}
        activeAddressIndex={index}
        setActiveAddressIndex={(chosen) => {
          setChoosing(false);
          receiving.chooseAddress(chosen);
        }}
      />
      <MissingDepositCrypto
        productId={product.productId}
        isVisible={isReporting}
        hide={() => setReporting(false)}
        submit={receiving.report}
      />
    </>
  );
}

/**
 * The minimum height of `code` equals the size of the QR code, so the content below doesn't jump
 * while the code is hidden during settling.
 */
const styles = StyleSheet.create({
  code: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scaleWidth(200),
    marginTop: scaleHeight(16),
  },
  formats: { justifyContent: 'center', width: '100%' },
  notice: { justifyContent: 'center', minHeight: scaleWidth(200) + scaleHeight(80) },
  noConnection: { ...TEXT.body, textAlign: 'center' },
  link: { marginTop: scaleHeight(8) },
  note: {
    marginTop: scaleHeight(12),
    padding: scaleHeight(12),
    borderRadius: scaleHeight(10),
    backgroundColor: INK.fall,
  },
  noteText: { ...TEXT.detail, color: COLORS.WHITE },
  strong: { fontFamily: FONTS.BOLD },
});
