import type { DynamicPolicyGroup, PolicyType } from '../enums/user';

export type PolicyDocument = {
  version: string;
  /** HTML in Base64. */
  content: string;
};

export type AcknowledgePoliciesRequest = { policies: { version: string; type: PolicyType }[] };

/** A policy that concerns one product or instrument. */
export type DynamicPolicy = {
  group: DynamicPolicyGroup;
  identifier: string | number;
  version?: string;
  /** HTML in Base64. */
  content?: string;
};
