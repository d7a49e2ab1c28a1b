import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { op, optionalBody } from './operation';

export const accountLossesOperations = {
  acknowledgeLosses: op<[body?: object]>('POST', '/user/account-losses/acknowledge', optionalBody),
  getUnacknowledgedLosses: op('GET', '/user/account-losses/unacknowledged'),
};

export const AccountLossesApiParamCreator = paramCreator(accountLossesOperations);
export const AccountLossesApiFp = functionalLayer(accountLossesOperations);
export const AccountLossesApiFactory = factory(accountLossesOperations);
export class AccountLossesApi extends apiClass(accountLossesOperations) {}
