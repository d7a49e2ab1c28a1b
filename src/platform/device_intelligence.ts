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

/** Fraud-detection SDK. Null, because the app has no native module for it yet. */
export const deviceIntelligence = requireOptionalNativeModule<DeviceIntelligence>('Sardine');
