import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { decimal } from '@/utils/decimal';

/** Amount that the back end sends if the account has no investment limit. */
const NO_AMOUNT = -1;

/** Returns true if buying this quantity would exceed the account's investment limit. */
export async function exceedsInvestmentLimit(accountId: number, instrumentId: number, quantity: string) {
  try {
    const limit = (await RestApiService.userApi.getAccountComplianceAmount(accountId, instrumentId))?.data;
    return Boolean(limit) && limit?.amount !== NO_AMOUNT && decimal(limit?.quantity).lt(decimal(quantity));
  } catch (error) {
    Logger.error('getAccountComplianceAmount error', error);
    return false;
  }
}
