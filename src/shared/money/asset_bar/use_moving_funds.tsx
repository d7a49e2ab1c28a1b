import { useState } from 'react';
import { showDenied } from '@/actions/gates/may_use';
import { FUNDS_SCOPES, Funds, getNetworks, openFunds, resolveNetwork } from '@/actions/gates/moving_funds';
import type { Decimal } from '@/api/records/staking';
import { ChoosingProviderModal } from '@/components/modals/choosing_provider_modal/choosing_provider_modal';
import type { ProductConfig } from '@/config/web_config';
import { useLater } from '@/listeners/use_later';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { platformOS } from '@/platform/os';
import { useStores } from '@/stores/context';
import type { BigNumber } from '@/utils/decimal';

/** Time in ms until the network chooser has closed and the next screen can open. */
const AFTER_CHOICE = platformOS.isIOS ? 400 : 100;

type Wallet = {
  /** Amount available to send. Undefined if unknown. */
  balance?: Decimal;
  /** Price of one unit in CAD. Used to show the value of the fees. */
  price?: BigNumber.Value;
};

/**
 * Returns the handlers of the deposit and withdraw buttons of a crypto-asset, and the network choosers, which the page
 * must render.
 */
export function useMovingFunds(product: ProductConfig, { balance, price }: Wallet) {
  const { authStore, userStore } = useStores();
  const navigation = useAppNavigation();
  const later = useLater();
  const [chosenDirection, setChosenDirection] = useState<Funds>();
  const { symbol, fullName, iconMobile } = product;

  const open = (direction: Funds, providerId: number) =>
    openFunds(authStore, navigation, direction, {
      symbol,
      balance: balance === undefined ? undefined : Number(balance),
      providerId,
    });

  const start = (direction: Funds) => () => {
    const scope = FUNDS_SCOPES[direction];
    const gate = resolveNetwork(product, direction, userStore.validateScope(scope));
    if (gate === 'denied') showDenied(scope);
    else if (gate === 'choose') setChosenDirection(direction);
    else open(direction, gate);
  };

  const chooser = (direction: Funds) => (
    <ChoosingProviderModal
      isVisible={chosenDirection === direction}
      hide={() => setChosenDirection(undefined)}
      icon={iconMobile}
      assetName={fullName}
      symbol={symbol}
      providers={getNetworks(product, direction)}
      lastTrade={direction === Funds.Send ? price : undefined}
      onPress={(providerId) => {
        setChosenDirection(undefined);
        later(() => open(direction, providerId), AFTER_CHOICE);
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
