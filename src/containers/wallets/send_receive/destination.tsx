import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { WithdrawTemplateForm } from '@/api/enums/funding';
import { IconButton } from '@/components/buttons/icon_button';
import { RoundCheckBox } from '@/components/checkboxes/round_check_box';
import { BaseInput } from '@/components/inputs/base_input';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, TEXT } from '@/config/theme';
import type { WithdrawProviderConfig } from '@/config/web_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { readClipboard } from '@/platform/clipboard';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { addressProblem, isTagMissing } from '@/services/trading/crypto_address_check';
import { i18n, phrase } from '@/translations';
import type { SendForm } from './send_form';

type Props = {
  symbol: string;
  network: WithdrawProviderConfig;
  form: SendForm;
  edit: (change: Partial<SendForm>) => void;
};

/** Where it goes: the address, and the tag or memo that the network wants with it. */
export function Destination({ symbol, network, form, edit }: Props) {
  const { navigate } = useAppNavigation();
  const [isTyping, setTyping] = useState(false);
  const { address, tag, hasNoTag } = form;
  const setAddress = (text: string) => edit({ address: text.trim() });
  const problem = addressProblem(address, symbol, network);
  return (
    <>
      <BaseInput
        placeholder={phrase(`${symbol} ${i18n.t('send_receive:address_placeholder')}`)}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        spellCheck={false}
        value={address}
        onChangeText={setAddress}
        onFocus={() => setTyping(true)}
        onBlur={() => setTyping(false)}
        errorMessage={isTyping && problem === 'send_receive:invalid_address' ? undefined : problem}
        style={styles.text}
        placeholderStyle={styles.text}
      >
        <View style={styles.icons}>
          <IconButton
            label="spoken:scan"
            type="materialCommunity"
            name="qrcode-scan"
            color={COLORS.RHINO}
            onPress={() => navigate(SCREENS_CONFIG.WALLETS.QR_SCANNER, { onReceiveAddress: setAddress })}
          />
          <IconButton
            label="common:paste_from_clipboard"
            type="materialCommunity"
            name="clipboard-text-multiple-outline"
            color={COLORS.RHINO}
            onPress={() => readClipboard().then(setAddress)}
          />
        </View>
      </BaseInput>
      {network.templateForm === WithdrawTemplateForm.AndDestinationTag ? (
        <View style={styles.row}>
          <BaseInput
            placeholder="send_receive:destination_tag"
            autoComplete="off"
            disabled={hasNoTag}
            value={tag}
            onChangeText={(text) => edit({ tag: text })}
            hintMessage={isTagMissing(tag, network) ? 'send_receive:tag_needed' : undefined}
            style={styles.text}
            placeholderStyle={styles.text}
            wrapperStyle={[styles.tag, hasNoTag && styles.faded]}
          />
          <RoundCheckBox
            isAlone
            text="send_receive:no_tag"
            isChecked={hasNoTag}
            onPress={() => {
              Keyboard.dismiss();
              animateLayout();
              edit({ hasNoTag: !hasNoTag, tag: hasNoTag ? '' : '0' });
            }}
          />
        </View>
      ) : null}
      {network.templateForm === WithdrawTemplateForm.AndMemo ? (
        <BaseInput
          placeholder="send_receive:memo"
          autoComplete="off"
          value={tag}
          onChangeText={(text) => edit({ tag: text })}
          style={styles.text}
          placeholderStyle={styles.text}
          wrapperStyle={styles.memo}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: TEXT.row.fontSize, lineHeight: TEXT.row.lineHeight },
  icons: {
    flexDirection: 'row',
    gap: scaleWidth(20),
    marginLeft: scaleWidth(14),
    marginRight: scaleWidth(4),
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(16), marginTop: scaleHeight(12) },
  tag: { flex: 1 },
  faded: { opacity: 0.5 },
  memo: { marginTop: scaleHeight(12) },
});
