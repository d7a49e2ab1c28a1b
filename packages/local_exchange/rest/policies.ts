/*
 * Serves policy texts as base64 and records which ones a user has accepted. General policies are
 * tracked by removing their types from the user's profile, dynamic ones by adding a key to a set
 * kept for each user. The check for a pending policy builds the same key from the query, so a
 * policy is no longer returned once it has been acknowledged.
 */
import type { AcknowledgePoliciesRequest, DynamicPolicyRecord, PolicyDocument } from '@/api/records/policies';
import { getRecords } from '../records';
import type { RestArea, RestCall } from '../types';
import { getCaller } from './caller';
import { createPolicyDocument, POLICY_VERSION } from './policy_documents';
import { refuse } from './refuse';

/** REST operations for policies that users must accept. Some policies apply to a single product. */
export const policies: RestArea = {
  getPolicy: ({ path: { type = '' } }): PolicyDocument => {
    const content = createPolicyDocument(type) ?? refuse('No such policy.', 'SYS0003', 404);
    return { version: POLICY_VERSION, content: toBase64(content) };
  },

  acknowledgePolicies: (call) => {
    const { profile } = getCaller(call);
    const accepted: AcknowledgePoliciesRequest['policies'] = call.body.policies ?? [];
    // One outdated version refuses the whole request before the profile changes, so none of its
    // policies is accepted. An empty list passes and changes nothing.
    if (accepted.some(({ version }) => version !== POLICY_VERSION)) refuse('There is a newer version.');
    profile.unacknowledgedPolicies = profile.unacknowledgedPolicies?.filter(
      (type) => !accepted.some((one) => one.type === type),
    );
  },

  getDynamicPolicy: (call) => findDynamicPolicy(call),

  /** Returns the policy that a user has to accept before staking a product, unless they have accepted it already. */
  getUnacknowledgedDynamicPolicy: (call) => {
    const policy = findDynamicPolicy(call);
    // Groups other than `STAKING_OPT_IN` are never pending here, whether or not they have been
    // accepted.
    const isPending = policy.group === 'STAKING_OPT_IN' && !getAcceptedKeys(call).has(getKey(policy));
    return isPending ? policy : undefined;
  },

  acknowledgeDynamicPolicy: (call) => {
    getAcceptedKeys(call).add(getKey(call.body));
  },
};

function findDynamicPolicy({ query, world }: RestCall): DynamicPolicyRecord {
  const group = query.get('group') as DynamicPolicyRecord['group'];
  const identifier = Number(query.get('identifier'));
  const product = world.config.products.find(({ productId }) => productId === identifier);
  // An identifier that matches no product isn't refused by itself; the document is then created
  // without a product name.
  const content = createPolicyDocument(group, product?.fullName) ?? refuse('No such policy.', 'SYS0003', 404);
  return { group, identifier, version: POLICY_VERSION, content: toBase64(content) };
}

const getAcceptedKeys = (call: RestCall) =>
  getRecords(call.world, `policies of ${getCaller(call).userId}`, () => new Set<string>());

/**
 * Group `STAKING_OPT_IN` with identifier 5 gives `STAKING_OPT_IN 5`, whether the 5 arrives as a
 * number or as a string.
 */
const getKey = ({ group, identifier }: DynamicPolicyRecord) => `${group} ${identifier}`;

const toBase64 = (html: string) => Buffer.from(html).toString('base64');
