import { type RouteProp, useRoute } from '@react-navigation/native';
import { Buffer } from 'buffer';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { DynamicPolicyGroup } from '@/api/enums/user';
import { BaseButton } from '@/components/buttons/base_button';
import { LoadingNotice } from '@/components/loading_notice';
import { PolicyText } from '@/components/policy_text/policy_text';
import { ScrollHint } from '@/components/policy_text/scroll_hint';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, SIZES } from '@/config/theme';
import { useAccountData } from '@/listeners/use_account_data';
import { useBackHandler } from '@/listeners/use_back_handler';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleWidth } from '@/platform/scale';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { phrase } from '@/translations';
import { getGroupTitle } from './group_title';

const { dynamicPoliciesApi } = RestApiService;

async function fetchPolicy(_accountId: number, group: DynamicPolicyGroup, identifier: string | number) {
  const content = (await dynamicPoliciesApi.getDynamicPolicy(group, identifier))?.data.content;
  if (!content) throw new TypeError('The policy has no text');
  return Buffer.from(content, 'base64').toString();
}

/** Policy that the user must read and accept before staking. */
export const DynamicPolicyDisclaimer = observer(() => {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const { policyData, action } = useRoute<RouteProp<RouteParams, 'DynamicPolicyDisclaimer'>>().params;
  const { group, identifier } = policyData;
  const [isRead, setIsRead] = useState(false);
  const { data: html, ...loadState } = useAccountData(fetchPolicy, group, identifier);
  // Disable Android's back button, so that the user can leave the policy only with the buttons on this page.
  useBackHandler(() => navigation.isFocused());

  /** Closes the policy before continuing, so that users can't return to an accepted policy. */
  const accept = async () => {
    const send = () => dynamicPoliciesApi.acknowledgeDynamicPolicy({ group, identifier });
    if (!(await sendWithLoader(appStore, send)) || !navigation.isFocused()) return;
    navigation.goBack();
    action?.();
  };

  return (
    <BaseWrapper withoutScroll backButton title={phrase(getGroupTitle(group))} style={styles.page}>
      {html ? (
        <View style={styles.text}>
          <PolicyText html={html} onEnd={() => setIsRead(true)} />
          <ScrollHint />
        </View>
      ) : (
        <LoadingNotice {...loadState} />
      )}
      {isRead ? <BaseButton gradient text="common:continue" onPress={accept} style={styles.button} /> : null}
    </BaseWrapper>
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.WHITE },
  text: { flex: 1 },
  button: {
    position: 'absolute',
    bottom: SIZES.PAGE_FOOT,
    alignSelf: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
  },
});
