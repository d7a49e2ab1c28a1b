import { StyleSheet } from 'react-native';
import { refreshUser } from '@/actions/account/refresh_user';
import { Assessment } from '@/components/assessment/assessment';
import { noticeStyles } from '@/components/notice/notice';
import { AboutAssessment, SupportLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

/** The loader has left the screen by then. */
const LEAVE_DELAY = 400;

/** Whether staking suits the person. */
export function Questionnaire() {
  const appStore = useStores();
  const navigation = useAppNavigation();
  const { setIsLoaderVisible } = appStore.utilsStore;

  /** The staking tab shows from the fresh record what comes next. */
  const finish = async () => {
    setIsLoaderVisible(true);
    await refreshUser(appStore);
    setIsLoaderVisible(false);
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
      <Assessment
        flag="STAKING"
        finish={finish}
        review={{
          title: 'staking_questionnaire:title',
          failed: <AboutAssessment textKey="staking_questionnaire:desc1" />,
          failedForGood: <FailedForGood />,
        }}
      />
    </BaseWrapper>
  );
}

const FailedForGood = () => (
  <>
    <AboutAssessment textKey="staking_questionnaire:desc2" />
    <BaseText style={noticeStyles.text}>
      {i18n.t('staking_questionnaire:desc3')}
      <BaseText textKey="staking_questionnaire:desc4" style={styles.strong} />
      {i18n.t('staking_questionnaire:desc5')}
    </BaseText>
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:questionnaire_review.desc9')}
      <SupportLink />
    </BaseText>
  </>
);

const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.WHITE },
  questions: { paddingTop: scaleHeight(16), paddingBottom: scaleHeight(40) },
  strong: { ...TEXT.body, fontFamily: FONTS.SEMI, color: INK.quiet },
});
