import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { MAIN_CONFIG } from '@/config/main_config';
import { deviceIntelligence } from '@/platform/device_intelligence';
import { createUuid } from '@/platform/uuid';
import { Logger } from './logger';

export enum SardineFlow {
  Login = 'login',
  Logout = 'logout',
  Withdraw = 'withdraw',
}

const userIdHash = (userName: string) => (userName ? Sardine.md5(userName) : null);

const update = (options: { flow: SardineFlow; userIdHash?: string | null }) =>
  deviceIntelligence
    ?.updateOptions(options)
    .catch((error) => Logger.error('Error updating Sardine SDK', error));

/**
 * Sends device data for fraud detection. If the native module is missing, nothing is sent and session keys are empty.
 */
export const Sardine = {
  /** Starts a fraud detection session, and returns its key without waiting for the native module. */
  init(userName: string): string {
    if (!deviceIntelligence) return '';
    const sessionKey = createUuid();
    deviceIntelligence
      .setupSDK({
        clientId: MAIN_CONFIG.SARDINE_CLIENT_ID,
        sessionKey,
        userIdHash: userIdHash(userName),
        flow: 'init',
        environment: 'production',
      })
      .catch((error) => Logger.error('Error init Sardine SDK', error));
    return sessionKey;
  },

  login(userName: string) {
    void update({ flow: SardineFlow.Login, userIdHash: userIdHash(userName) });
  },

  logout() {
    void update({ flow: SardineFlow.Logout, userIdHash: null });
  },

  /** Returns a new fraud detection key for one withdrawal. */
  withdraw(): string {
    if (!deviceIntelligence) return '';
    void update({ flow: SardineFlow.Withdraw });
    return createUuid();
  },

  md5: (userName: string): string => bytesToHex(md5(utf8ToBytes(userName.toLowerCase()))),
};
