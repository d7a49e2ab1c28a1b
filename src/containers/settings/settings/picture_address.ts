import { QOVA_CONFIG } from '@/config/qova_config';
import { REGEXP_CONFIG } from '@/config/regexp_config';

/**
 * Returns the URL of a profile picture. Some pictures are stored as a path on the exchange's website instead of a full
 * URL.
 */
export function getPictureAddress(avatarUrl?: string | null): string | undefined {
  if (!avatarUrl || REGEXP_CONFIG.remoteUrl.test(avatarUrl)) return avatarUrl || undefined;
  return `${QOVA_CONFIG.originUrl}/${avatarUrl}`;
}
