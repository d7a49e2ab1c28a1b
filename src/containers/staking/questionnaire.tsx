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

/** Time until the loader has faded out, in ms. */
const LOADER_EXIT_MS = 400;

/** Questionnaire that assesses whether staking is suitable for the user. */
export function Questionnaire() {
  const appStore = useStores();
  const navigation = useAppNavigation();

  /** Reloads the user's profile, so that the staking tab shows the result, and closes the questionnaire. */
  const finish = async () => {
    const refresh = () => refreshUser(appStore);
    // Ignore errors, so that the questionnaire closes even if the profile can't be loaded.
    await withLoader(appStore, refresh, { isCancellable: true }).catch(() => undefined);
    await new Promise((resolve) => setTimeout(resolve, LOADER_EXIT_MS));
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
