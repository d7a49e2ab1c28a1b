import { useState } from 'react';
import { askForTwoFactor } from '@/actions/gates/ask_for_two_factor';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { useLater } from '@/listeners/use_later';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';
import type { TabBarProps } from './tab_bar_props';

const { DEPOSIT_ENTERING, SEND_RECEIVE } = SCREENS_CONFIG.WALLETS;

/** Time in ms until the sheet with the products has closed. Only then can the sheet with the networks open. */
const AFTER_PRODUCTS = 200;
/** Time in ms until the sheet with the networks has closed. Only then can the deposit page open. */
const AFTER_NETWORKS = platformOS.isIOS ? 400 : 100;

/** Lets the user choose a product to deposit and, for crypto-assets, a network. Then opens the deposit page. */
export function useDepositFlow(navigation: TabBarProps['navigation']) {
  const { authStore, utilsStore } = useStores();
  const later = useLater();
  const [product, setProduct] = useState<ProductConfig>();
  const [isChooserVisible, setChooserVisible] = useState(false);

  const handleProduct = (chosen: ProductConfig | null) => {
    if (!chosen) return;
    if (chosen.type === ProductType.CryptoCurrency) {
      setProduct(chosen);
      later(() => setChooserVisible(true), AFTER_PRODUCTS);
    } else {
      navigation.navigate(DEPOSIT_ENTERING, { productId: chosen.productId });
    }
  };

  const openDepositAddress = (providerId: number) => {
    if (authStore.is2FARequired) {
      navigation.navigate(SEND_RECEIVE, { active: product?.symbol ?? '', activeTabIndex: 0, providerId });
    } else {
      askForTwoFactor('wallets:access_with_2fa_funds_receive', navigation);
    }
  };

  return {
    product,
    isChooserVisible,
    start: () => utilsStore.askForProduct(handleProduct),
    hideChooser: () => setChooserVisible(false),
    chooseProvider: (accountProviderId: number) => {
      setChooserVisible(false);
      later(() => openDepositAddress(accountProviderId), AFTER_NETWORKS);
    },
  };
}
