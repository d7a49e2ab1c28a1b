import { Logger } from '@/services/logger';
import { RestApiService } from '@/services/rest_api_service';
import { decimal } from '@/utils/decimal';

/** The back end has no figure. */
const NO_AMOUNT = -1;

/** Whether a buy of this size was refused because the account may hold no more of the asset. */
export async function exceedsInvestmentLimit(accountId: number, instrumentId: number, quantity: string) {
  try {
    const limit = (await RestApiService.userApi.getAccountComplianceAmount(accountId, instrumentId))?.data;
    return Boolean(limit) && limit?.amount !== NO_AMOUNT && decimal(limit?.quantity).lt(decimal(quantity));
  } catch (error) {
    Logger.error('getAccountComplianceAmount error', error);
    return false;
  }
}
