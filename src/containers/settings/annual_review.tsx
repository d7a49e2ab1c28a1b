/*
 * Shows the stored profile in boxes, with a link to support above and a checkbox below. Editing
 * leads to the personal information page, which learns from `yearlyCheck` that it was opened for
 * the review. As an observer, the page renders again when observable data that it has read change.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CheckBox } from '@/components/checkboxes/check_box';
import { SupportLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleHeight } from '@/platform/scale';
import { ReviewBoxes } from '@/shared/people/personal_data/review/review_boxes';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

/**
 * Shows a summary of the user's personal data. The yearly review itself takes place on the personal information page.
 * Not used by any screen yet.
 */
export const AnnualReview = observer(function AnnualReview() {
  const { userData } = useStores().userStore;
  const { navigate } = useAppNavigation();
  // Lives only in this component, so the tick is gone once the page is unmounted.
  const [isChecked, setIsChecked] = useState(false);
  // Stands after all hooks, whose order must not change between renders. Below this line,
  // `userData` is certain to exist.
  if (!userData) return null;
  return (
    <CardPage title="annual_review:title" contentContainerStyle={styles.content}>
      <BaseText style={styles.text}>
        {i18n.t('annual_review:main_text')}
        <SupportLink />
      </BaseText>
      <ReviewBoxes
        isLight
        profile={userData}
        edit={() => navigate(SCREENS_CONFIG.SETTINGS.PERSONAL_INFORMATION, { yearlyCheck: true })}
      />
      <CheckBox
        text="annual_review:check_box"
        isChecked={isChecked}
        onPress={() => setIsChecked(!isChecked)}
      />
    </CardPage>
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: scaleHeight(12), paddingBottom: aboveSystemBar(scaleHeight(40)) },
  text: { ...TEXT.body, marginBottom: scaleHeight(20) },
});
