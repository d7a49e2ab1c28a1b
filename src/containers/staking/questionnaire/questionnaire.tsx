import { StyleSheet } from 'react-native';
import { refreshUser } from '@/actions/account/refresh_user';
import { withLoader } from '@/actions/requests/with_loader';
import { QuestionnaireStakingReview } from '@/components/modals/questionnaire_review/questionnaire_staking_review';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import { Assessment } from '@/shared/people/assessment/assessment';
import { useStores } from '@/stores/context';

/** The loader has left the screen by then. */
const LEAVE_DELAY = 400;

/** Whether staking suits the person. */
export function Questionnaire() {
  const appStore = useStores();
  const navigation = useAppNavigation();

  /** The staking tab shows from the fresh record what comes next. */
  const finish = async () => {
    const read = () => refreshUser(appStore);
    await withLoader(appStore, read, { isCancellable: true }).catch(() => undefined); // they want to leave now
    await new Promise((resolve) => setTimeout(resolve, LEAVE_DELAY));
    if (navigation.isFocused()) navigation.goBack();
  };

  return (
    <BaseWrapper
      backButton
      title="verify_identity:staking_assessment"
      style={styles.page}
      contentContainerStyle={styles.questions}
    >
      <Assessment flag="STAKING" finish={finish} Review={QuestionnaireStakingReview} />
    </BaseWrapper>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.WHITE },
  questions: { paddingTop: scaleHeight(16), paddingBottom: aboveSystemBar(scaleHeight(40)) },
});
