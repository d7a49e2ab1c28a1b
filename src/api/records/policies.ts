import type { DynamicPolicyGroup, PolicyType } from '../enums/user';

export type PolicyDocument = {
  version: string;
  /** The policy's text as Base64-encoded HTML. */
  content: string;
};

export type AcknowledgePoliciesRequest = { policies: { version: string; type: PolicyType }[] };

/** A policy that applies to a single product or instrument. */
export type DynamicPolicyRecord = {
  group: DynamicPolicyGroup;
  identifier: string | number;
  version?: string;
  /** The policy's text as Base64-encoded HTML. */
  content?: string;
};
