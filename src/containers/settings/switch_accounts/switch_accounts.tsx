import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet } from 'react-native';
import { switchAccount } from '@/actions/account/accounts';
import { Account } from '@/components/list_items/account';
import { LoadingNotice } from '@/components/loading_notice';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { EngineAccount } from '@/services/engine_calls';
import { useStores } from '@/stores/context';
import { useAccounts } from './use_accounts';

/** Lists the user's trading accounts. The app shows only the data of the selected account. */
export const SwitchAccounts = observer(function SwitchAccounts() {
  const appStore = useStores();
  const { accountId } = appStore.userStore;
  const { navigate } = useAppNavigation();
  const { accounts, problem, load } = useAccounts();

  const choose = (account: EngineAccount) => {
    switchAccount(appStore, account);
    navigate(SCREENS_CONFIG.SETTINGS.SETTINGS);
  };
  return (
    <BaseWrapper withoutScroll backButton title="settings:switch_accounts">
      {problem ? <LoadingNotice problem={problem} isLoading={false} reload={load} /> : null}
      <ScrollView contentContainerStyle={styles.list}>
        {accounts.map((account) => {
          const isActive = account.AccountId === accountId;
          return (
            <Account
              key={account.AccountId}
              title={account.AccountName || String(account.AccountId)}
              isChecked={isActive}
              disabled={isActive}
              onPress={() => choose(account)}
            />
          );
        })}
      </ScrollView>
    </BaseWrapper>
  );
});

const styles = StyleSheet.create({
  list: {
    gap: scaleHeight(6),
    paddingTop: scaleHeight(20),
    paddingBottom: aboveSystemBar(scaleHeight(20)),
    paddingHorizontal: scaleWidth(20),
  },
});
