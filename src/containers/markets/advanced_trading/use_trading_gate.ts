import { useAccountStanding } from '@/listeners/use_account_standing';
import { useLatest } from '@/listeners/use_latest';
import { alert } from '@/platform/alert';
import { useStores } from '@/stores/context';
import { AppScope } from '@/stores/scopes';
import { i18n } from '@/translations';
import { isOnlyLevelMissing, tradingProblem } from './trading_problem';

/** Every way to an order passes here, as things stand at that moment. Its component must be an observer. */
export function useTradingGate() {
  const { userData, validateScope } = useStores().userStore;
  const standing = useAccountStanding(userData);
  const problem = tradingProblem(standing, validateScope(AppScope.Trade));
  return {
    problem,
    /** The engine alone forbids it. */
    isOnlyLevelMissing: isOnlyLevelMissing(standing),
    /** Does it, or tells what has to be done first. */
    ifAllowed: useLatest((action: () => void) => (problem ? alert('', i18n.t(problem)) : action())),
  };
}

export type TradingGate = ReturnType<typeof useTradingGate>;
