/*
 * Guides the user through paying for a deposit whose amount was entered earlier. The reference
 * code and security answer are calculated once, and they decide whether any payment method is
 * offered at all. The chosen method then selects both the layout and the way out: an e-Transfer
 * ends with a popup of instructions, whereas a wire transfer needs a receipt that is sent to the
 * exchange. Both ways lead back by three pages, but only while this page is still in focus.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { FiatDepositMethod } from '@/api/enums/funding';
import { Accordion } from '@/components/accordion';
import { BaseButton } from '@/components/buttons/base_button';
import { UploadReceiptButton } from '@/components/buttons/upload_receipt_button/upload_receipt_button';
import { ETransferConfirmation } from '@/components/modals/etransfer_confirmation';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { FONTS, INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { decimalOrZero } from '@/utils/decimal';
import { FiatHeader } from '../fiat/fiat_header';
import { FiatUnavailable } from '../fiat/fiat_unavailable';
import { PayMethods } from '../fiat/pay_methods';
import { DetailField } from './detail_field';
import { getDepositMethods, getPaymentDetails } from './details';
import { getReferenceCode, getSecurityAnswer } from './reference_code';
import { useCopy } from './use_copy';
import { useReceipt } from './use_receipt';

/**
 * The order matters, because `renderContent` below shows the payment details for index 0 and the
 * receipt upload for the other section.
 */
const SECTIONS = [{ title: 'deposit:review_details' }, { title: 'deposit:upload_receipt' }] as const;

/**
 * Delay in ms before the app returns to the wallets. The popup with instructions for the e-Transfer must close first.
 */
const CONFIRMATION_EXIT_MS = platformOS.isIOS ? 400 : 0;

/** Shows the account to which the user sends a deposit, and the code that identifies the deposit. */
export const DepositConfirmation = () => {
  const { params } = useRoute<RouteProp<RouteParams, 'DepositConfirmation'>>();
  const { product } = params;
  const amount = decimalOrZero(params.value).toNumber();
  const navigation = useAppNavigation();
  const { authStore, userStore } = useStores();
  // The initializer runs only on the first render, so the code and the answer can't change while
  // the user is copying them into a banking app. If the profile is still incomplete at that
  // moment, the code stays empty until the page is opened again.
  const [reference] = useState(() => {
    const depositor = {
      userName: authStore.userName,
      registeredName: userStore.userInfo?.UserName,
      accountId: userStore.accountId,
      user: userStore.userData,
    };
    return { code: getReferenceCode(depositor), answer: getSecurityAnswer(depositor) };
  });
  // An empty code leaves no methods, because a deposit without it couldn't be matched to the
  // customer. The page then shows that deposits are unavailable.
  const [methods] = useState(() => (reference.code ? getDepositMethods(product) : []));
  // The first method is preselected. In CAD that is the e-Transfer if its details are complete, in
  // USD the wire transfer. With an empty list the value is undefined.
  const [method, setMethod] = useState(methods[0]?.code);
  const [isConfirming, setConfirming] = useState(false);
  const page = useRef<ScrollView>(null);
  const copying = useCopy();
  // `send` reports the wire transfer and leaves the page itself after success, so the button below
  // needs no navigation of its own.
  const { receipt, setReceipt, send } = useReceipt(product.productId, amount);

  // This return must stay below all hooks, because React requires the same hooks in the same order
  // on every render.
  if (!method) return <FiatUnavailable title="deposit:deposit" reason="wallet:deposit_denied" />;

  // The fields share one `copying` state, so at most one of them shows the confirmation at a time.
  // Both layouts below reuse this element.
  const details = (
    <View style={styles.details}>
      {getPaymentDetails(method, product, reference).map((detail) => (
        <DetailField key={detail.label} detail={detail} {...copying} />
      ))}
    </View>
  );
  // Focus is checked when the timer fires, not when the button is pressed. If the user has moved
  // to another page in the meantime, `pop(3)` would remove the wrong pages.
  const backToWallets = () =>
    setTimeout(() => {
      if (navigation.isFocused()) navigation.pop(3);
    }, CONFIRMATION_EXIT_MS);

  return (
    <>
      <BaseWrapper
        refProp={page}
        bounces={false}
        header={<FiatHeader title="deposit:deposit" amount={{ value: amount, product }} />}
        contentContainerStyle={styles.content}
      >
        <BaseText capitalize textKey="deposit:method" style={styles.label} />
        <PayMethods methods={methods} active={method} choose={setMethod} />
        <BaseText capitalize textKey="deposit:details" style={styles.label} />
        {method === FiatDepositMethod.Interac ? (
          details
        ) : (
          <Accordion
            sections={SECTIONS}
            scrollContentToTop={() => page.current?.scrollTo({ y: 0, animated: false })}
            renderContent={(_, index) =>
              index === 0 ? details : <UploadReceiptButton imageUri={receipt.uri} setReceipt={setReceipt} />
            }
          />
        )}
      </BaseWrapper>
      <PageFooter>
        {method === FiatDepositMethod.Interac ? (
          <BaseButton gradient text="common:ok" onPress={() => setConfirming(true)} />
        ) : (
          <BaseButton
            gradient
            disabled={!receipt.uri}
            onPress={send}
            text={phrase(amountText(amount, product, { prefix: `${i18n.t('deposit:deposit')} $` }))}
          />
        )}
      </PageFooter>
      <ETransferConfirmation
        visible={isConfirming}
        setInvisible={() => setConfirming(false)}
        onPress={backToWallets}
      />
    </>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: scaleHeight(24), paddingBottom: scaleHeight(20) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    columnGap: scaleWidth(16),
    marginTop: scaleHeight(14),
  },
});
