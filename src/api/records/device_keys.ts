export type CreateDeviceApiKeyRequest = {
  deviceType: string;
  deviceId: string;
  deviceName: string;
  deviceOs: string;
  deviceOsVersion: string;
  appVersion: string;
};

/** With this key the device signs in to the engine by biometrics. */
export type DeviceApiKey = {
  apiKey: string;
  /** Signs each sign-in; lives only in the secure credential store. */
  apiSecret: string;
  permissions: string[];
};
