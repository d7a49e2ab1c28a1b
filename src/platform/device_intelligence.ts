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

/**
 * Fraud-detection SDK. Null as long as the app lacks a native module for it. The SDK isn't published as a package, so
 * that module can't simply be installed.
 */
export const deviceIntelligence = requireOptionalNativeModule<DeviceIntelligence>('Sardine');
