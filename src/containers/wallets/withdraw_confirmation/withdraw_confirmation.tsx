/*
 * Lets the user pick a method and a saved bank account, then starts the withdrawal of the amount
 * passed in the route. The accounts go through two filters, and the choice is stored only as an id
 * that is looked up in the filtered list on each render. The footer button therefore works only
 * while the chosen account is really on offer. Adding a bank account happens on another page,
 * which gets a callback that reloads the list here.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BankAccountType } from '@/api/enums/funding';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { BankItem } from '@/components/list_items/bank_item';
import { LoadingNotice } from '@/components/loading_notice';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { i18n } from '@/translations';
import { CAD } from '@/utils/amount_text';
import { FiatHeader } from '../fiat/fiat_header';
import { FiatUnavailable } from '../fiat/fiat_unavailable';
import { type PayMethod, PayMethods } from '../fiat/pay_methods';
import { isPayable } from './bank_ticket';
import { useBankAccounts } from './use_bank_accounts';
import { useWithdraw } from './use_withdraw';

/**
 * A method's code is compared with the type of each saved account, so a new entry here also needs
 * accounts of that type to offer anything.
 */
const METHODS: PayMethod<BankAccountType>[] = [
  {
    code: BankAccountType.Eft,
    title: 'withdraw:eft',
    duration: 'withdraw:eft_duration',
    limit: 'withdraw:eft_limit',
    image: 'bank',
  },
];

/** Page on which the user chooses the bank account for a withdrawal. */
export const WithdrawConfirmation = observer(() => {
  // A page opened without parameters shows zero for the amount and the fee instead of failing.
  const { value = 0, fee = 0 } = useRoute<RouteProp<RouteParams, 'WithdrawConfirmation'>>().params ?? {};
  const { navigate } = useAppNavigation();
  // The rest of the load state, with its problem and its reload function, goes to the notice and
  // to the callback for a new bank account.
  const { accounts, ...loadState } = useBankAccounts();
  const [method, setMethod] = useState<BankAccountType>(BankAccountType.Eft);
  const [chosenId, setChosenId] = useState('');
  // Drops accounts without an account or transit number first, then those of another type. Of
  // three accounts, one lacking a transit number and one of a different type, only the third is
  // offered. The first filter also narrows the type to what the withdrawal needs. While nothing
  // has loaded, the list is empty.
  const offered = accounts?.filter(isPayable).filter(({ type }) => type === method) ?? [];
  // Looked up again on each render and not kept as state. If a reload no longer returns the
  // account with the chosen id, this becomes undefined and the button is disabled.
  const chosen = offered.find(({ _id }) => _id === chosenId);
  const product = OmsService.getProduct('CAD');
  const withdraw = useWithdraw(value);

  // Must stay below the hooks, because React needs the same hooks in the same order on every
  // render.
  if (!product) return <FiatUnavailable title="withdraw:withdraw" reason="wallet:withdraw_denied" />;
  // The notice is shown until accounts have loaded and again when a load reports a problem. In the
  // second case it appears below the accounts that are already known. The button's handler returns
  // the promise of the withdrawal, which settles only after the user cancels or the outcome is
  // known.
  return (
    <>
      <BaseWrapper
        bounces={false}
        header={<FiatHeader title="withdraw:amount" amount={{ value, product }} />}
        contentContainerStyle={styles.content}
      >
        <BaseText capitalize textKey="withdraw:method" style={styles.label} />
        <PayMethods
          methods={METHODS}
          active={method}
          choose={(code) => {
            setMethod(code);
            // The chosen account belongs to the previous method. Without this reset, switching
            // away and back would select it again without a press.
            setChosenId('');
          }}
        />
        <View style={styles.heading}>
          <BaseText capitalize textKey="withdraw:bank_account" style={styles.label} />
          <AmountText
            isBare
            of={CAD}
            prefix={`${i18n.t('withdraw:fee').toUpperCase()} $`}
            style={styles.label}
          >
            {fee}
          </AmountText>
        </View>
        {offered.map(({ _id, description, accountNumber, bankCode }) => (
          <BankItem
            key={_id}
            description={description}
            accountNumber={accountNumber}
            bankCode={bankCode}
            active={_id === chosenId}
            onPress={() => setChosenId(_id)}
          />
        ))}
        {accounts && !loadState.problem ? null : <LoadingNotice {...loadState} style={styles.notice} />}
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.9}
          onPress={() =>
            navigate(SCREENS_CONFIG.WALLETS.ADD_BANK, { callback: () => void loadState.reload() })
          }
          style={styles.add}
        >
          <View style={styles.plus}>
            <Icons type="ant" name="plus" size={16} color={COLORS.PICTON_BLUE} />
          </View>
          <BaseText textKey="withdraw:add_bank_account" style={TEXT.row} />
        </TouchableOpacity>
      </BaseWrapper>
      <PageFooter>
        <BaseButton
          gradient
          disabled={!chosen}
          onPress={() => chosen && withdraw(product.productId, chosen)}
          text="withdraw:withdraw"
        />
      </PageFooter>
    </>
  );
});

/**
 * The notice doesn't grow, so it takes only its minimum height between the accounts and the button
 * for adding one.
 */
const styles = StyleSheet.create({
  content: { paddingTop: scaleHeight(24), paddingBottom: scaleHeight(20) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: scaleHeight(16),
    marginBottom: scaleHeight(10),
  },
  notice: { flexGrow: 0, minHeight: scaleHeight(120) },
  add: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: scaleHeight(58),
    paddingHorizontal: scaleWidth(15),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.CATSKILL,
  },
  plus: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(24),
    height: scaleHeight(24),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
});
