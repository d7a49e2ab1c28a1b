import { QOVA_CONFIG } from '@/config/qova_config';
import type { ProductConfig } from '@/config/web_config';

/** The exchange's page about an asset: the one of "Ab Cd" with the symbol XY ends in ab-cd-xy. */
export const learnPage = ({ fullName, symbol }: Pick<ProductConfig, 'fullName' | 'symbol'>) =>
  QOVA_CONFIG.learnBaseUrl + `${fullName.replace(' ', '-')}-${symbol}`.toLowerCase();
