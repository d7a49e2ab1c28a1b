import { QOVA_CONFIG } from '@/config/qova_config';
import { REGEXP_CONFIG } from '@/config/regexp_config';

/** A stored picture may be a path on the exchange's web site. */
export function pictureAddress(avatarUrl?: string | null): string | undefined {
  if (!avatarUrl || REGEXP_CONFIG.remoteUrl.test(avatarUrl)) return avatarUrl || undefined;
  return `${QOVA_CONFIG.originUrl}/${avatarUrl}`;
}
