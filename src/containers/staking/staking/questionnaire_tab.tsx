import { StyleSheet, View } from 'react-native';
import { AppropriatenessQuestionnaireStatus } from '@/api/enums/user';
import type { UserProfile } from '@/api/records/user';
import { WarningTab } from '@/components/tabs/warning_tab';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';

type Status = UserProfile['stakingQuestionnaireStatus'];

/** Most people have no assessment to take, and no status. */
export const isStakingBlocked = (status: Status) =>
  status !== undefined && status !== AppropriatenessQuestionnaireStatus.Completed;

/** Leads to the assessment that has to be taken before staking, or says when it can be taken again. */
export function QuestionnaireTab({ status }: { status: Status }) {
  const navigation = useAppNavigation();
  if (!isStakingBlocked(status)) return null;
  const hasFailed = status === AppropriatenessQuestionnaireStatus.Failed;
  return (
    <View style={styles.place}>
      <WarningTab
        title={hasFailed ? 'staking:questionnaire.failed' : 'staking:questionnaire.to_complete'}
        disabled={hasFailed}
        onPress={() => navigation.navigate(SCREENS_CONFIG.STAKING.QUESTIONNAIRE)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: scaleHeight(10), alignSelf: 'center' },
});
