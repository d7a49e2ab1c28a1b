/*
 * Takes the current policy from `usePolicies` and shows either its text or, if loading failed, a
 * notice with a retry. The button for agreeing appears once the text reports that its end was
 * reached, and pressing it hands control back to the hook.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PolicyType } from '@/api/enums/user';
import { BaseButton } from '@/components/buttons/base_button';
import { PolicyText } from '@/components/policy_text/policy_text';
import { ScrollHint } from '@/components/policy_text/scroll_hint';
import { StartNotice } from '@/components/start_notice';
import { COLORS, SIZES } from '@/config/theme';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleWidth } from '@/platform/scale';
import { Header } from './header';
import { usePolicies } from './use_policies';

/** Shows the policies that the user must accept before an action continues. */
export function PolicyDisclaimer() {
  const navigation = useAppNavigation();
  const { types, type, policy, problem, load, agree } = usePolicies();
  // Holds the policy that was read rather than a flag, so moving on to another type hides the
  // button without a reset.
  const [readType, setReadType] = useState<PolicyType>();
  // Disable Android's back button, so that the user can close the screen only with the screen's own buttons.
  useBackHandler(() => navigation.isFocused());

  // Without a current policy only the background is drawn. The hooks above must stay before this
  // return, so that they run on each render.
  if (!type) return <View style={styles.screen} />;
  // This button says only "continue", because the user agrees to the withdrawal risk on the page
  // that follows.
  const isRisk = type === PolicyType.WithdrawalCryptoRiskDisclosure;
  // The keys remount the text and the hint for each type, so the next policy doesn't inherit their
  // state, such as the scroll position.
  return (
    <View style={styles.screen}>
      <Header policyTypes={types} disclaimer={type} canLeave={Boolean(problem)} />
      {problem ? (
        <StartNotice textKey={problem} onRetry={load} />
      ) : (
        <>
          {policy ? <PolicyText key={type} html={policy.html} onEnd={() => setReadType(type)} /> : null}
          <ScrollHint key={`${type} hint`} />
          {policy && readType === type ? (
            <BaseButton
              gradient
              text={isRisk ? 'common:continue' : 'common:agree_continue'}
              onPress={agree}
              style={styles.button}
            />
          ) : null}
        </>
      )}
    </View>
  );
}

/**
 * The button floats over the lower end of the policy text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.WHITE },
  button: {
    position: 'absolute',
    bottom: SIZES.PAGE_FOOT,
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
  },
});
