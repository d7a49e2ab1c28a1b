/*
 * Offers a small sign-in form and, once the user is authorized, buttons that open the two order
 * screens for a chosen instrument. Signing in changes the stores, and the observer then swaps the
 * form for Market; the result of the call itself isn't used here. Market loads the account and
 * keeps a feed running for the instrument while it is mounted. The captcha host is rendered in
 * both states, as is the congratulations dialog.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { loadAccount } from '@/actions/account/load_account';
import { signInWithPassword } from '@/actions/sign_in/sign_in_with_password';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { CongratulationsSendModal } from '@/components/modals/congratulations_send_modal/congratulations_send_modal';
import { CaptchaHost } from '@/components/overlays/captcha_host';
import { COLORS } from '@/config/theme';
import { InstrumentFeed } from '@/containers/markets/order_forms/instrument_feed';
import { useEngineSession } from '@/listeners/session/use_engine_session';
import { useMarketsPoll } from '@/listeners/session/use_markets_poll';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OrderSide } from '@/services/trading/market_vocabulary';
import { useStores } from '@/stores/context';
import { phrase } from '@/translations';

/** Stands in for the trading screen: it runs a market's feed, and both order screens open on top of it. */
export const OrderScreens = observer(() => {
  // Both session hooks are called above the sign-in check, as hooks mustn't be called
  // conditionally, so they are also active while the form is showing.
  useEngineSession();
  useMarketsPoll();
  const appStore = useStores();
  const { authStore, userStore } = appStore;
  const [userName, setUserName] = useState('');
  const [password, setPassword] = useState('');
  // The account id is the key of Market, so a change of account mounts a new one: the instrument
  // goes back to 1 and the effects run again.
  return (
    <View style={styles.page}>
      {authStore.isAuthorized ? (
        <Market key={userStore.accountId} />
      ) : (
        <>
          <BaseInput label={phrase('Username')} placeholder="" value={userName} onChangeText={setUserName} />
          <BaseInput
            label={phrase('Password')}
            placeholder=""
            secureTextEntry
            value={password}
            onChangeText={setPassword}
          />
          <BaseButton
            gradient
            text={phrase('Sign in')}
            onPress={() => signInWithPassword(appStore, { userName, password })}
          />
        </>
      )}
      <CongratulationsSendModal />
      <CaptchaHost />
    </View>
  );
});

function Market() {
  const appStore = useStores();
  const navigation = useNavigation();
  const [instrumentId, setInstrumentId] = useState(1);
  // The void operator drops the call's result, because React expects an effect to return nothing
  // or a cleanup function. The account id can stay out of the dependencies, since the key remounts
  // this component when it changes.
  useEffect(() => void loadAccount(appStore, appStore.userStore.accountId), [appStore]);
  useEffect(() => {
    const feed = new InstrumentFeed(appStore, instrumentId);
    feed.start();
    // Runs before the next feed starts: going from instrument 1 to 2 ends the feed for 1, then
    // starts the one for 2. The result of end isn't awaited.
    return () => void feed.end();
  }, [appStore, instrumentId]);

  // An edit of the instrument takes effect at once. Typing 12 into an emptied field passes through
  // other numbers, each with its own feed, and an empty field becomes 0, because Number('') is 0.
  return (
    <>
      <BaseInput
        label={phrase('Instrument')}
        placeholder=""
        value={String(instrumentId)}
        onChangeText={(text) => setInstrumentId(Number(text))}
      />
      <BaseButton
        gradient
        text={phrase('Set order')}
        onPress={() => navigation.navigate('SetOrder', { instrumentId, side: OrderSide.Buy })}
      />
      <BaseButton
        gradient
        text={phrase('Advanced order')}
        onPress={() => navigation.navigate('AdvancedOrder', { instrumentId })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    gap: scaleHeight(30),
    paddingTop: scaleHeight(60),
    paddingHorizontal: scaleWidth(20),
    backgroundColor: COLORS.WHITE,
  },
});
