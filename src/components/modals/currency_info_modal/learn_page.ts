import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';

/**
 * Returns the URL of the exchange's page about an asset. For "Ab Cd" with the symbol XY, the URL ends in "ab-cd-xy".
 */
export const learnPageUrl = ({ fullName, symbol }: Pick<ProductConfig, 'fullName' | 'symbol'>) =>
  QOVA_CONFIG.learnBaseUrl + `${fullName.replace(' ', '-')}-${symbol}`.toLowerCase();
