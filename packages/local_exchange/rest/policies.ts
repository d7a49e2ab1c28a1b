import type { AcknowledgePoliciesRequest, DynamicPolicyRecord, PolicyDocument } from '@/api/records/policies';
import { records } from '../records';
import type { RestArea, RestCall } from '../types';
import { callerOf } from './caller';
import { POLICY_VERSION, policyDocument } from './policy_documents';
import { refuse } from './refuse';

/** The documents that users agree to: those for everyone, and those that concern one product. */
export const policies: RestArea = {
  getPolicy: ({ path: { type = '' } }): PolicyDocument => {
    const content = policyDocument(type) ?? refuse('No such policy.', 'SYS0003', 404);
    return { version: POLICY_VERSION, content: inBase64(content) };
  },

  acknowledgePolicies: (call) => {
    const { profile } = callerOf(call);
    const agreed: AcknowledgePoliciesRequest['policies'] = call.body.policies ?? [];
    if (agreed.some(({ version }) => version !== POLICY_VERSION)) refuse('There is a newer version.');
    profile.unacknowledgedPolicies = profile.unacknowledgedPolicies?.filter(
      (type) => !agreed.some((one) => one.type === type),
    );
  },

  getDynamicPolicy: (call) => dynamicPolicy(call),

  /** Only staking asks for agreement, once for each product. */
  getUnacknowledgedDynamicPolicy: (call) => {
    const policy = dynamicPolicy(call);
    const isPending = policy.group === 'STAKING_OPT_IN' && !agreedKeys(call).has(keyOf(policy));
    return isPending ? policy : undefined;
  },

  acknowledgeDynamicPolicy: (call) => {
    agreedKeys(call).add(keyOf(call.body));
  },
};

function dynamicPolicy({ query, world }: RestCall): DynamicPolicyRecord {
  const group = query.get('group') as DynamicPolicyRecord['group'];
  const identifier = Number(query.get('identifier'));
  const product = world.config.products.find(({ productId }) => productId === identifier);
  const content = policyDocument(group, product?.fullName) ?? refuse('No such policy.', 'SYS0003', 404);
  return { group, identifier, version: POLICY_VERSION, content: inBase64(content) };
}

const agreedKeys = (call: RestCall) =>
  records(call.world, `policies of ${callerOf(call).userId}`, () => new Set<string>());

const keyOf = ({ group, identifier }: DynamicPolicyRecord) => `${group} ${identifier}`;

const inBase64 = (html: string) => Buffer.from(html).toString('base64');
