/*
 * Describes how a user's device API keys are generated, listed and deleted, and derives the four
 * API exports from the table.
 */
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import type { CreateDeviceApiKeyRequest, DeviceApiKey } from '../records/device_keys';
import { body, op, path } from './operation';

/**
 * The two DELETE entries differ only in the path: with `{deviceId}` the call names one device, and
 * without it the call addresses the whole collection. Keep them as separate operations.
 */
export const deviceApiKeysOperations = {
  deviceApiKeysDelete: op<[deviceId: string]>('DELETE', '/user/device-api-keys/{deviceId}', path('deviceId')),
  deviceApiKeysDeleteAll: op('DELETE', '/user/device-api-keys'),
  deviceApiKeysGenerate: op<[createDeviceApiKeyRequest: CreateDeviceApiKeyRequest], DeviceApiKey>(
    'POST',
    '/user/device-api-keys',
    body('createDeviceApiKeyRequest'),
  ),
  deviceApiKeysGet: op('GET', '/user/device-api-keys'),
};

export const DeviceAPIKeysApiParamCreator = paramCreator(deviceApiKeysOperations);
export const DeviceAPIKeysApiFp = functionalLayer(deviceApiKeysOperations);
export const DeviceAPIKeysApiFactory = factory(deviceApiKeysOperations);
export class DeviceAPIKeysApi extends apiClass(deviceApiKeysOperations) {}
