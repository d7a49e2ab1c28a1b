import type { CreateDeviceApiKeyRequest, DeviceApiKey } from '@/api/records/device_keys';
import { newSecret } from '../two_factor';
import type { RestArea } from '../types';
import { callerOf } from './caller';
import { refuse } from './refuse';

/** The keys with which a user's devices sign in to the trading engine. A device has one at a time. */
export const deviceKeys: RestArea = {
  deviceApiKeysGenerate: (call): DeviceApiKey => {
    const user = callerOf(call);
    const { deviceId }: CreateDeviceApiKeyRequest = call.body;
    if (!deviceId) refuse('Which device?');
    const [apiKey, apiSecret] = [newSecret(call.world), newSecret(call.world) + newSecret(call.world)];
    user.deviceKeys = [
      ...user.deviceKeys.filter((key) => key.deviceId !== deviceId),
      { deviceId, apiKey, apiSecret },
    ];
    return { apiKey, apiSecret, permissions: user.enginePermissions };
  },

  deviceApiKeysGet: (call) => callerOf(call).deviceKeys.map(({ deviceId, apiKey }) => ({ deviceId, apiKey })),

  deviceApiKeysDelete: (call) => {
    const user = callerOf(call);
    user.deviceKeys = user.deviceKeys.filter((key) => key.deviceId !== call.path.deviceId);
  },

  deviceApiKeysDeleteAll: (call) => {
    callerOf(call).deviceKeys = [];
  },
};
