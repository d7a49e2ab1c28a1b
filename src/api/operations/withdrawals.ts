import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, query } from './operation';

export const withdrawalsOperations = {
  withdrawalsCheckMinAmountFirstWithdrawal: op<
    [productId: number, accountProviderId: number, address: string]
  >('GET', '/user/withdrawals/limit', query('productId'), query('accountProviderId'), query('address')),
};

export const WithdrawalsApiParamCreator = paramCreator(withdrawalsOperations);
export const WithdrawalsApiFp = functionalLayer(withdrawalsOperations);
export const WithdrawalsApiFactory = factory(withdrawalsOperations);
export class WithdrawalsApi extends apiClass(withdrawalsOperations) {}
