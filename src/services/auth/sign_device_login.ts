import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { DeviceApiKey } from '@/api/records/device_keys';

/** The payload with which a phone's own key signs a person in to the trading engine. */
export function signDeviceLogin({ apiKey, apiSecret }: DeviceApiKey, userId: number | string, now: number) {
  const UserID = String(userId);
  const Nonce = String(now);
  const message = utf8ToBytes(Nonce + UserID + apiKey);
  const Signature = bytesToHex(hmac(sha256, utf8ToBytes(apiSecret), message));
  return { APIKey: apiKey, Signature, UserID, Nonce };
}
