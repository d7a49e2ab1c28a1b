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

/** Fraud-detection SDK. Null until it is wrapped as a native module, because no package of it is published. */
export const deviceIntelligence = requireOptionalNativeModule<DeviceIntelligence>('Sardine');
