/*
 * Describes how a policy, identified by a group and an identifier, is fetched and acknowledged.
 * The two GET calls carry that pair in the query, while the POST carries it in the body.
 */
import type { DynamicPolicyGroup } from '../enums/user';
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { DynamicPolicyRecord } from '../records/policies';
import { op, optionalBody, query } from './operation';

/**
 * `Pick` ties the acknowledgement body to the record's own field types, so a change to
 * DynamicPolicyRecord carries over. The two lookups take the same arguments and differ only in
 * their path.
 */
export const dynamicPoliciesOperations = {
  acknowledgeDynamicPolicy: op<[body?: Pick<DynamicPolicyRecord, 'group' | 'identifier'>]>(
    'POST',
    '/user/dynamic-policies',
    optionalBody,
  ),
  getDynamicPolicy: op<[group: DynamicPolicyGroup, identifier: string | number], DynamicPolicyRecord>(
    'GET',
    '/user/dynamic-policies',
    query('group'),
    query('identifier'),
  ),
  getUnacknowledgedDynamicPolicy: op<
    [group: DynamicPolicyGroup, identifier: string | number],
    DynamicPolicyRecord
  >('GET', '/user/dynamic-policies/unacknowledged', query('group'), query('identifier')),
};

export const DynamicPoliciesApiParamCreator = paramCreator(dynamicPoliciesOperations);
export const DynamicPoliciesApiFp = functionalLayer(dynamicPoliciesOperations);
export const DynamicPoliciesApiFactory = factory(dynamicPoliciesOperations);
export class DynamicPoliciesApi extends apiClass(dynamicPoliciesOperations) {}
