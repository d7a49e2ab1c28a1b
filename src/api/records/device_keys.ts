export type CreateDeviceApiKeyRequest = {
  deviceType: string;
  deviceId: string;
  deviceName: string;
  deviceOs: string;
  deviceOsVersion: string;
  appVersion: string;
};

/** The key with which a device signs in to the engine after a biometric check. */
export type DeviceApiKey = {
  apiKey: string;
  /** Signs each sign-in. Stored only in the secure store. */
  apiSecret: string;
  permissions: string[];
};
