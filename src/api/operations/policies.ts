import type { PolicyType } from '../enums/user';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { AcknowledgePoliciesRequest, PolicyDocument } from '../records/policies';
import { op, optionalBody, optionalQuery, path } from './operation';

export const policiesOperations = {
  acknowledgePolicies: op<[body?: AcknowledgePoliciesRequest]>(
    'POST',
    '/user/policies/acknowledge',
    optionalBody,
  ),
  getPolicy: op<[type: PolicyType, version?: string], PolicyDocument>(
    'GET',
    '/policy/{type}',
    path('type'),
    optionalQuery('version'),
  ),
};

export const PoliciesApiParamCreator = paramCreator(policiesOperations);
export const PoliciesApiFp = functionalLayer(policiesOperations);
export const PoliciesApiFactory = factory(policiesOperations);
export class PoliciesApi extends apiClass(policiesOperations) {}
