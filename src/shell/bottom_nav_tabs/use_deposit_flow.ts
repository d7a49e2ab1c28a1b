import { useState } from 'react';
import { Funds, openFunds } from '@/actions/gates/moving_funds';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { type ProductConfig, ProductType } from '@/config/web_config';
import { useLater } from '@/listeners/use_later';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';
import type { TabBarProps } from './tab_bar_props';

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
      navigation.navigate(SCREENS_CONFIG.WALLETS.DEPOSIT_ENTERING, { productId: chosen.productId });
    }
  };

  return {
    product,
    isChooserVisible,
    start: () => utilsStore.askForProduct(handleProduct),
    hideChooser: () => setChooserVisible(false),
    chooseProvider: (providerId: number) => {
      const asset = { symbol: product?.symbol ?? '', providerId };
      setChooserVisible(false);
      later(() => openFunds(authStore, navigation, Funds.Receive, asset), AFTER_NETWORKS);
    },
  };
}
