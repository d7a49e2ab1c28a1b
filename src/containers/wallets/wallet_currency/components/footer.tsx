/*
 * Decides which actions a crypto-asset's wallet offers and passes them to AssetBar. Trading,
 * staking and recurring actions that don't apply are passed as undefined instead of a handler.
 * Buying and selling lead to the advanced or the simple trading screen.
 */
import { memo } from 'react';
import type { RouteParams } from '@/navigation/routes/route_params';
import { AssetBar } from '@/shared/money/asset_bar/asset_bar';

type Props = {
  symbol: string;
  fullName: string;
  iconMobile: string;
  /** Id of the product's main market. Undefined if the product can't be traded. */
  instrumentId?: number;
  isTradingEnabled: boolean;
  isStakingAsset: boolean;
  isRecurringAsset: boolean;
  isAdvancedTradingOn: boolean;
  onDepositPress: () => void;
  onWithdrawPress: () => void;
  stake: () => void;
  recurring: () => void;
  showSimpleTrading: (params: RouteParams['SimpleTrading']) => void;
  showAdvancedTrading: (params: RouteParams['AdvancedTrading']) => void;
};

/** Action bar of a crypto-asset's wallet. */
export const Footer = memo(function Footer(props: Props) {
  const { symbol, fullName, iconMobile: icon, instrumentId, isAdvancedTradingOn } = props;
  const { showAdvancedTrading, showSimpleTrading } = props;
  // Returns a press handler for a tab: 0 buys, 1 sells. So the handler from trade(1) opens
  // advanced trading with `sellDefault`, or simple trading with `activeTabIndex` 1.
  const trade = (activeTabIndex: 0 | 1) => () => {
    const side = activeTabIndex ? { sellDefault: true } : { buyDefault: true };
    // Advanced trading is opened by instrument id, simple trading by symbol.
    if (isAdvancedTradingOn && instrumentId) showAdvancedTrading({ instrumentId, icon, ...side });
    else showSimpleTrading({ active: symbol, activeTabIndex, isModalType: true });
  };
  // Without the trading flag or a main market, the bar gets no buy or sell handler.
  const isTraded = props.isTradingEnabled && instrumentId !== undefined;
  return (
    <AssetBar
      isDark
      symbol={symbol}
      fullName={fullName}
      deposit={props.onDepositPress}
      withdraw={props.onWithdrawPress}
      sell={isTraded ? trade(1) : undefined}
      buy={isTraded ? trade(0) : undefined}
      stake={props.isStakingAsset ? props.stake : undefined}
      recurring={props.isRecurringAsset ? props.recurring : undefined}
    />
  );
});
