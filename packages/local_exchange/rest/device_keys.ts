import type { CreateDeviceApiKeyRequest, DeviceApiKey } from '@/api/records/device_keys';
import { createSecret } from '../two_factor';
import type { RestArea } from '../types';
import { getCaller } from './caller';
import { refuse } from './refuse';

/**
 * REST operations for the keys with which a user's devices sign in to the trading engine. A device has only one key at
 * a time.
 */
export const deviceKeys: RestArea = {
  deviceApiKeysGenerate: (call): DeviceApiKey => {
    const user = getCaller(call);
    const { deviceId }: CreateDeviceApiKeyRequest = call.body;
    if (!deviceId) refuse('Which device?');
    const [apiKey, apiSecret] = [
      createSecret(call.world),
      createSecret(call.world) + createSecret(call.world),
    ];
    user.deviceKeys = [
      ...user.deviceKeys.filter((key) => key.deviceId !== deviceId),
      { deviceId, apiKey, apiSecret },
    ];
    return { apiKey, apiSecret, permissions: user.enginePermissions };
  },

  deviceApiKeysGet: (call) =>
    getCaller(call).deviceKeys.map(({ deviceId, apiKey }) => ({ deviceId, apiKey })),

  deviceApiKeysDelete: (call) => {
    const user = getCaller(call);
    user.deviceKeys = user.deviceKeys.filter((key) => key.deviceId !== call.path.deviceId);
  },

  deviceApiKeysDeleteAll: (call) => {
    getCaller(call).deviceKeys = [];
  },
};
