import { requireOptionalNativeModule } from 'expo';

export interface DeviceIntelligenceOptions {
  clientId?: string;
  sessionKey?: string;
  userIdHash?: string | null;
  flow: string;
  environment?: 'production';
}

interface DeviceIntelligence {
  setupSDK(options: DeviceIntelligenceOptions): Promise<void>;
  updateOptions(options: DeviceIntelligenceOptions): Promise<void>;
}

/** Null until the vendor's SDK is wrapped as a native module: no package of it is published. */
export const deviceIntelligence = requireOptionalNativeModule<DeviceIntelligence>('Sardine');
