/*
 * Renders controlled inputs for the recipient of a withdrawal: the entered values live in the
 * `form` prop, and changes go back through `edit` as partial updates. Typed, scanned and pasted
 * text all end in the form's address, but only scanned and pasted text passes through
 * `parseAddress` here. The address is checked again on each render, so the messages follow both
 * the form and the network.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/icon_button';
import { AddressInput, parseAddress } from '@/components/inputs/address_input';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS } from '@/config/theme';
import type { WithdrawProviderConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { getClipboardText } from '@/platform/clipboard';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { addressProblem, isTagMissing } from '@/services/trading/crypto_address_check';
import { TagField } from '@/shared/money/tag_field';
import { i18n, phrase } from '@/translations';
import type { SendForm } from './send_form';

type Props = {
  symbol: string;
  network: WithdrawProviderConfig;
  form: SendForm;
  /**
   * Takes only the changed fields, as in `{ address: parsed }`, so the caller has to merge them
   * into the form and keep the rest.
   */
  edit: (change: Partial<SendForm>) => void;
};

/** Fields for the address of a withdrawal, and for the tag or memo if the network uses one. */
export function Destination({ symbol, network, form, edit }: Props) {
  const { navigate } = useAppNavigation();
  // True while the address input has focus. This holds back `send_receive:invalid_address`,
  // because a half-typed address can fail the check merely by being incomplete. Other problems
  // show at once, and this one appears on blur.
  const [isTyping, setTyping] = useState(false);
  const { address, tag, hasNoTag } = form;
  const problem = addressProblem(address, symbol, network);
  /**
   * Fills in a scanned or pasted address. Keeps the current address if the text is empty, for example because the phone
   * denies access to the clipboard.
   */
  const applyAddress = (text: string) => {
    const parsed = parseAddress(text);
    if (parsed) edit({ address: parsed });
  };
  // The scanner screen gets `applyAddress` as a route parameter, so that scanned and pasted text
  // are treated alike.
  return (
    <>
      <AddressInput
        placeholder={phrase(`${symbol} ${i18n.t('send_receive:address_placeholder')}`)}
        value={address}
        onChangeText={(text) => edit({ address: text })}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        errorMessage={isTyping && problem === 'send_receive:invalid_address' ? undefined : problem}
      >
        <View style={styles.icons}>
          <IconButton
            label="spoken:scan"
            type="materialCommunity"
            name="qrcode-scan"
            color={COLORS.RHINO}
            onPress={() => navigate(SCREENS_CONFIG.WALLETS.QR_SCANNER, { onReceiveAddress: applyAddress })}
          />
          <IconButton
            label="common:paste_from_clipboard"
            type="materialCommunity"
            name="clipboard-text-multiple-outline"
            color={COLORS.RHINO}
            onPress={() => getClipboardText().then(applyAddress)}
          />
        </View>
      </AddressInput>
      <TagField
        network={network}
        tag={tag}
        hasNoTag={hasNoTag}
        edit={edit}
        hint={isTagMissing(tag, network) ? 'send_receive:tag_needed' : undefined}
        style={styles.tag}
      />
    </>
  );
}

const styles = StyleSheet.create({
  icons: {
    flexDirection: 'row',
    gap: scaleWidth(20),
    marginLeft: scaleWidth(14),
    marginRight: scaleWidth(4),
  },
  tag: { marginTop: scaleHeight(12) },
});
