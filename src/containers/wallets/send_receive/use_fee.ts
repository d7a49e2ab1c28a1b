import { useCallback } from 'react';
import type { ProductConfig, WithdrawProviderConfig } from '@/config/web_config';
import { useReading } from '@/listeners/use_reading';
import { OmsService } from '@/services/oms_service';
import { WebSocketManager } from '@/services/web_socket_manager';
import { decimal } from '@/utils/decimal';
import type { Fee } from './send_form';

type Way = { productId: number; accountProviderId?: number };

/** What a network takes for an amount; 0 for none. */
export async function askFee(
  AccountId: number,
  { productId: ProductId, accountProviderId: AccountProviderId = 0 }: Way,
  Amount: string,
): Promise<number | undefined> {
  if (!decimal(Amount).gt(0)) return 0;
  const payload = { Amount, AccountId, OMSId: OmsService.id, ProductId, AccountProviderId };
  return (await WebSocketManager.request('GetWithdrawFee', payload))?.FeeAmount;
}

/** The fee for the amount as it stands; that of an earlier one is forgotten at once. */
export function useFee(
  { productId }: ProductConfig,
  network: WithdrawProviderConfig | undefined,
  amount: string,
): Fee {
  const accountProviderId = network?.accountProviderId;
  const text = decimal(amount).toFixed(); // "5." costs as much as "5"
  const ask = useCallback(
    (accountId: number) => askFee(accountId, { productId, accountProviderId }, text),
    [productId, accountProviderId, text],
  );
  const { data, isLoading } = useReading(ask);
  return { amount: data, isAwaited: isLoading };
}
