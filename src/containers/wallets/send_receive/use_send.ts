import { useEffect, useRef, useState } from 'react';
import { Funds, getNetworks } from '@/actions/gates/moving_funds';
import type { ProductConfig } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { getAvailableBalance } from '@/services/trading/positions';
import { getAmountProblem, getPartOfBalance } from '@/shared/money/amount_entry/amount_rules';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { getInitialWithdrawal } from './initial_network';
import { canSend, EMPTY_FORM, getSendLimits, type SendForm, subtractFee } from './send_form';
import { fetchFee, sendNow, useFee } from './use_fee';

/**
 * Returns the form for a withdrawal with its fee and limits, and the functions that edit it. The calling component must
 * be an observer.
 */
export function useSend(product: ProductConfig, params: SendReceiveParams) {
  const appStore = useStores();
  const { accountId, accountPositions } = appStore.userStore;
  const { productId, symbol, decimalPlaces: decimals } = product;
  const [opened] = useState(() => getInitialWithdrawal(product, params));
  const [network, setNetwork] = useState(opened.network);
  const [form, setForm] = useState(opened.form);
  /** True if the chosen percentage of the balance is less than the withdrawal fee. */
  const [isLessThanFee, setLessThanFee] = useState(false);
  /**
   * Identifies the calculation that the last press of a percentage button has started. Cleared on every edit, so that a
   * late result is ignored.
   */
  const calculation = useRef<object>(undefined);
  const [isCalculating, setCalculating] = useState(false);

  const fee = useFee(product, network, form.amount);
  const position = accountPositions.findLast((held) => held.ProductId === productId);
  const available = position ? getAvailableBalance(position) : params.balance;
  const limits = getSendLimits(decimals, available, fee.amount);

  const edit = (change: Partial<SendForm>) => setForm((entered) => ({ ...entered, ...change }));
  const setAmount = (amount: string, isLess = false) => {
    calculation.current = undefined;
    setCalculating(false);
    setLessThanFee(isLess);
    edit({ amount });
  };
  useEffect(
    () => () => {
      calculation.current = undefined;
    },
    [],
  );

  /** Fills in a percentage of the balance, minus the fee. */
  const choosePart = async (part: number) => {
    const gross = getPartOfBalance(part, { decimals, available });
    const current = {};
    calculation.current = current;
    setCalculating(true);
    try {
      const cost = await fetchFee(
        sendNow(appStore),
        accountId,
        { productId, accountProviderId: network?.accountProviderId },
        gross,
      );
      const net = subtractFee(gross, cost, decimals);
      if (calculation.current === current) setAmount(net, !decimal(net).gt(0));
    } catch (failure) {
      if (calculation.current !== current) return;
      setCalculating(false);
      alert('', i18n.t(failureText(failure)));
    }
  };

  const clear = () => {
    setAmount('');
    setForm(EMPTY_FORM);
  };

  return {
    network,
    networks: getNetworks(product, Funds.Send),
    form,
    fee,
    available,
    problem: isLessThanFee
      ? 'add_funds_staking:not_enough_funds_extended'
      : getAmountProblem(form.amount, limits),
    /** True while a percentage of the balance is being converted to an amount. */
    isCalculating,
    isReady: !isCalculating && canSend(form, symbol, network, { limits, fee }),
    edit,
    setAmount,
    choosePart,
    clear,
    chooseNetwork(id: number) {
      clear();
      setNetwork(
        (chosen) => getNetworks(product, Funds.Send).find((one) => one.accountProviderId === id) ?? chosen,
      );
    },
  };
}

export type Sending = ReturnType<typeof useSend>;
