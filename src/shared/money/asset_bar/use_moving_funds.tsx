import { useState } from 'react';
import { showDenied } from '@/actions/gates/may_use';
import { FUNDS_SCOPES, Funds, getNetworks, openFunds, resolveNetwork } from '@/actions/gates/moving_funds';
import { ChoosingProviderModal } from '@/components/modals/choosing_provider_modal/choosing_provider_modal';
import type { ProductConfig } from '@/config/web_config';
import { useLater } from '@/listeners/use_later';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';
import type { BigNumber } from '@/utils/decimal';

/** A chooser has left before the next screen comes. */
const AFTER_CHOICE = platformOS.isIOS ? 400 : 100;

type Wallet = {
  /** What there is to send. */
  balance: number;
  /** Of one unit, in CAD: the fees are valued by it. */
  price?: BigNumber.Value;
};

/** What the buttons for depositing and withdrawing a crypto-asset do, and the choosers of networks for the page. */
export function useMovingFunds(product: ProductConfig, { balance, price }: Wallet) {
  const { authStore, userStore } = useStores();
  const navigation = useAppNavigation();
  const later = useLater();
  const [chosenWay, setChosenWay] = useState<Funds>();
  const { symbol, fullName, iconMobile } = product;

  const open = (way: Funds, providerId: number) =>
    openFunds(authStore, navigation, way, { symbol, balance, providerId });

  const start = (way: Funds) => () => {
    const scope = FUNDS_SCOPES[way];
    const gate = resolveNetwork(product, way, userStore.validateScope(scope));
    if (gate === 'denied') showDenied(scope);
    else if (gate === 'choose') setChosenWay(way);
    else open(way, gate);
  };

  const chooser = (way: Funds) => (
    <ChoosingProviderModal
      isVisible={chosenWay === way}
      hide={() => setChosenWay(undefined)}
      icon={iconMobile}
      assetName={fullName}
      symbol={symbol}
      providers={getNetworks(product, way)}
      lastTrade={way === Funds.Send ? price : undefined}
      onPress={(providerId) => {
        setChosenWay(undefined);
        later(() => open(way, providerId), AFTER_CHOICE);
      }}
    />
  );
  const choosers = (
    <>
      {chooser(Funds.Receive)}
      {chooser(Funds.Send)}
    </>
  );

  return { deposit: start(Funds.Receive), withdraw: start(Funds.Send), choosers };
}
