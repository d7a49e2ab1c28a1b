import { useEffect, useRef, useState } from 'react';
import { Funds, networksOf } from '@/actions/gates/moving_funds';
import type { ProductConfig } from '@/config/web_config';
import type { SendReceiveParams } from '@/navigation/routes/route_params';
import { alert } from '@/platform/alert';
import { failureText } from '@/services/failure_text';
import { getAvailableBalance } from '@/services/trading/positions';
import { amountProblem, partOfAvailable } from '@/shared/money/amount_entry/amount_rules';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { decimal } from '@/utils/decimal';
import { openSending } from './opening';
import { canSend, EMPTY_FORM, netOfFee, type SendForm, sendLimits } from './send_form';
import { askFee, useFee } from './use_fee';

/** What is entered to send, and what that comes to. The component must be an observer. */
export function useSend(product: ProductConfig, params: SendReceiveParams) {
  const { userStore } = useStores();
  const { accountId, accountPositions } = userStore;
  const { productId, symbol, decimalPlaces: decimals } = product;
  const [opened] = useState(() => openSending(product, params));
  const [network, setNetwork] = useState(opened.network);
  const [form, setForm] = useState(opened.form);
  /** The part of the balance that was asked for doesn't pay its own fee. */
  const [isLessThanFee, setLessThanFee] = useState(false);
  /** Another one after each change: a part of the balance that is worked out meanwhile comes too late. */
  const latestAmount = useRef<object>(undefined);

  const fee = useFee(product, network, form.amount);
  const position = accountPositions.findLast((held) => held.ProductId === productId);
  const available = position ? getAvailableBalance(position) : params.balance;
  const limits = sendLimits(decimals, available, fee.amount);

  const edit = (change: Partial<SendForm>) => setForm((entered) => ({ ...entered, ...change }));
  const setAmount = (amount: string, isLess = false) => {
    latestAmount.current = undefined;
    setLessThanFee(isLess);
    edit({ amount });
  };
  useEffect(
    () => () => {
      latestAmount.current = undefined;
    },
    [],
  );

  /** Fills in what remains of a part of the balance once its fee is paid. */
  const takePart = async (part: number) => {
    const gross = partOfAvailable(part, { decimals, available });
    const asked = {};
    latestAmount.current = asked;
    try {
      const cost = await askFee(
        accountId,
        { productId, accountProviderId: network?.accountProviderId },
        gross,
      );
      const net = netOfFee(gross, cost, decimals);
      if (latestAmount.current === asked) setAmount(net, !decimal(net).gt(0));
    } catch (failure) {
      if (latestAmount.current === asked) alert('', i18n.t(failureText(failure)));
    }
  };

  const clear = () => {
    setAmount('');
    setForm(EMPTY_FORM);
  };

  return {
    network,
    networks: networksOf(product, Funds.Send),
    form,
    fee,
    available,
    problem: isLessThanFee
      ? 'add_funds_staking:not_enough_funds_extended'
      : amountProblem(form.amount, limits),
    isReady: canSend(form, symbol, network, { limits, fee }),
    edit,
    setAmount,
    takePart,
    clear,
    chooseNetwork(id: number) {
      clear();
      setNetwork(
        (chosen) => networksOf(product, Funds.Send).find((one) => one.accountProviderId === id) ?? chosen,
      );
    },
  };
}

export type Sending = ReturnType<typeof useSend>;
