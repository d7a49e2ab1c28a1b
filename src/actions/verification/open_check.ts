import { openIdentityCheck } from '@/platform/identity_check';
import { Logger } from '@/services/logger';

/** Opens the identity check above the whole app. Resolves with its last status, and rejects if it can't open. */
export const openCheck = (token: string, renewToken: () => Promise<string>) =>
  openIdentityCheck({
    token,
    renewToken,
    onStatus: (before, now) => Logger.log(`onStatusChanged: [${before}] => [${now}]`),
    onLog: (message) => Logger.log(`onLog: [Idensic] ${message}`),
  });
