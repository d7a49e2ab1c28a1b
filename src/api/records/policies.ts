import type { DynamicPolicyGroup, PolicyType } from '../enums/user';

export type PolicyDocument = {
  version: string;
  /** Base64-encoded HTML. */
  content: string;
};

export type AcknowledgePoliciesRequest = { policies: { version: string; type: PolicyType }[] };

/** A policy for one product or instrument. */
export type DynamicPolicyRecord = {
  group: DynamicPolicyGroup;
  identifier: string | number;
  version?: string;
  /** Base64-encoded HTML. */
  content?: string;
};
