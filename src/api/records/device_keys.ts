export type CreateDeviceApiKeyRequest = {
  deviceType: string;
  deviceId: string;
  deviceName: string;
  deviceOs: string;
  deviceOsVersion: string;
  appVersion: string;
};

/** The key with which a device signs in to the trading engine after a biometric check. */
export type DeviceApiKey = {
  apiKey: string;
  /** The secret with which the device signs each sign-in. The app stores it only in the secure store. */
  apiSecret: string;
  permissions: string[];
};
