import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { TabSwitch } from '@/components/buttons/tab_switch';
import { EmptyNotice } from '@/components/empty_notice';
import { Spinner } from '@/components/spinner';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { COLORS, headerBeside, INK } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { useHasLasted } from '@/listeners/use_has_lasted';
import type { RouteParams, SendReceiveParams } from '@/navigation/routes/route_params';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { ConnectionNotice } from '@/shared/connection_notice';
import { PartButtons } from '@/shared/money/amount_entry/part_buttons';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';
import { ReceiveTab } from './receive_tab';
import { SendTab } from './send_tab';
import { useConfirm } from './use_confirm';
import { useReceive } from './use_receive';
import { useSend } from './use_send';

/** Screen for deposits and withdrawals of a crypto-asset. */
export const SendReceive = () => {
  const { params = {} } = useRoute<RouteProp<RouteParams, 'SendReceive'>>();
  const product = OmsService.getProduct(params.active || 'BTC');
  if (product) return <Transfer product={product} params={params} />;
  return (
    <BaseWrapper backButton>
      <EmptyNotice textKey="send_receive:unknown_asset" style={styles.unknown} />
    </BaseWrapper>
  );
};

/**
 * Delay in ms before a spinner appears while the app converts a percentage of the balance to an amount. Most
 * conversions are faster, so the spinner would only flicker.
 */
const SPINNER_DELAY_MS = 400;

/** Symbol of the asset that customers can deposit, but not withdraw. */
const RECEIVE_ONLY = 'SGB';

type Props = { product: ProductConfig; params: SendReceiveParams };

const Transfer = observer(({ product, params }: Props) => {
  const { validateScope } = useStores().userStore;
  const [isSending, setSending] = useState(params.activeTabIndex !== 0);
  const canSwitch =
    validateScope(AppScope.CryptoWithdraw) &&
    validateScope(AppScope.Deposit) &&
    product.symbol !== RECEIVE_ONLY;
  const sending = useSend(product, params);
  const receiving = useReceive(product, params);
  const { confirm, isSubmitted } = useConfirm(product, sending);
  const isSpinnerShown = useHasLasted(sending.isCalculating, SPINNER_DELAY_MS);

  const show = (isSendingNext: boolean) => {
    Keyboard.dismiss();
    animateLayout();
    sending.setAmount('');
    setSending(isSendingNext);
  };

  return (
    <KeyboardWrapper verticalOffset={0}>
      <BaseWrapper
        backButton
        headerTop={HEADER_TOP}
        bounces={false}
        gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
        contentContainerStyle={styles.content}
        header={
          <View style={styles.header}>
            {canSwitch ? (
              <TabSwitch
                titleLeft="wallet:send_receive.send"
                titleRight="wallet:send_receive.receive"
                focusRight={isSending}
                onSetLeftValue={() => show(true)}
                onSetRightValue={() => show(false)}
              />
            ) : null}
          </View>
        }
      >
        {isSending ? (
          <SendTab product={product} sending={sending} isSubmitted={isSubmitted} />
        ) : (
          <ReceiveTab
            product={product}
            receiving={receiving}
            chooseNetwork={(id) => {
              sending.clear();
              receiving.chooseNetwork(id);
            }}
          />
        )}
      </BaseWrapper>
      {isSending && sending.network ? (
        <PageFooter style={styles.footer}>
          <ConnectionNotice style={styles.notice} />
          <BaseButton
            gradient
            accessibilityLabel={i18n.t('common:confirm')}
            disabled={!sending.isReady}
            onPress={confirm}
            text="common:confirm"
          >
            {isSpinnerShown ? <Spinner size="small" color={INK.quiet} /> : undefined}
          </BaseButton>
          <PartButtons choose={sending.choosePart} disabled={sending.available === undefined} />
        </PageFooter>
      ) : null}
    </KeyboardWrapper>
  );
});

/** Distance by which the switch between sending and receiving extends above and below the back arrow. */
const RISE = scaleHeight(10);
const HEADER_TOP = headerBeside(RISE);

const styles = StyleSheet.create({
  unknown: { marginTop: scaleHeight(140) },
  header: {
    justifyContent: 'center',
    height: scaleHeight(36),
    marginTop: HEADER_TOP - RISE,
  },
  content: { paddingBottom: scaleHeight(24) },
  footer: { backgroundColor: COLORS.CATSKILL_WHITE },
  notice: { textAlign: 'center' },
});
