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
  /** Secret with which the device signs its sign-in requests. The app stores it only in the secure store. */
  apiSecret: string;
  permissions: string[];
};
