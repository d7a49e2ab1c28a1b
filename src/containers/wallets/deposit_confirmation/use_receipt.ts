import { useState } from 'react';
import { reportDeposit } from '@/actions/funds/report_deposit';
import { FiatDepositMethod } from '@/api/enums/funding';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { offerReviewAfterDeposits } from './offer_review';

const NO_RECEIPT = { uri: '', base64: '', fileName: '' };

/**
 * Delay in ms before the app asks for a store review. The message that the bank's receipt was submitted must close
 * first.
 */
const BEFORE_REVIEW_MS = 500;

/** Returns the bank's receipt for a wire transfer, and the function that sends it to the exchange. */
export function useReceipt(productId: number, amount: number) {
  const appStore = useStores();
  const { userStore } = appStore;
  const navigation = useAppNavigation();
  const [receipt, setReceipt] = useState(NO_RECEIPT);

  const send = async () => {
    const report = {
      fileName: receipt.fileName,
      file: receipt.base64,
      comment: '',
      depositMethod: FiatDepositMethod.Wire,
      amount,
      productId,
    };
    const { missingDepositsApi } = RestApiService;
    const { accountId } = userStore;
    const isSent = await reportDeposit(
      appStore,
      () => missingDepositsApi.missingDepositsSubmitWireTransferDepositInfo(accountId, report),
      {
        title: 'deposit:success_header',
        text: 'deposit:wire_ticket_submitted',
        onClose: () => setTimeout(() => void offerReviewAfterDeposits(userStore), BEFORE_REVIEW_MS),
      },
    );
    if (!isSent) return;
    userStore.setDepositCount(userStore.depositsCount + 1);
    if (navigation.isFocused()) navigation.pop(3);
  };

  return {
    receipt,
    setReceipt: (uri: string, base64: string, fileName: string) => setReceipt({ uri, base64, fileName }),
    send,
  };
}
