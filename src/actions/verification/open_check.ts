import { openIdentityCheck } from '@/platform/identity_check';
import { Logger } from '@/services/logger';

/** The check of identity documents, over the whole app. Gives its last status; rejects when it can't open. */
export const openCheck = (token: string, renewToken: () => Promise<string>) =>
  openIdentityCheck({
    token,
    renewToken,
    onStatus: (before, now) => Logger.log(`onStatusChanged: [${before}] => [${now}]`),
    onLog: (message) => Logger.log(`onLog: [Idensic] ${message}`),
  });
