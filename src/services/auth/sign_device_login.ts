import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { DeviceApiKey } from '@/api/records/device_keys';

/** Creates the payload that signs a user in to the trading engine with the phone's device key. */
export function signDeviceLogin({ apiKey, apiSecret }: DeviceApiKey, userId: number | string, now: number) {
  const UserID = String(userId);
  const Nonce = String(now);
  const message = utf8ToBytes(Nonce + UserID + apiKey);
  const Signature = bytesToHex(hmac(sha256, utf8ToBytes(apiSecret), message));
  return { APIKey: apiKey, Signature, UserID, Nonce };
}
