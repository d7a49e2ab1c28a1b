/*
 * Shows the stored personal data in a card with two ways on: edit it on the personal information
 * screen, or confirm it as it stands. Confirming sends the data back through saveProfile, and the
 * card goes away only if that succeeds. The parent owns the visibility, which this component
 * changes only through setIsVisible.
 */
import { StyleSheet, View } from 'react-native';
import { saveProfile } from '@/actions/account/save_profile';
import type { UserProfile } from '@/api/records/user';
import { BaseButton } from '@/components/buttons/base_button';
import { PersonalInfoBox } from '@/components/list_items/personal_info_box';
import { noticeStyles } from '@/components/notice/notice';
import { SupportLink } from '@/components/notice/text_link';
import { cardStyles } from '@/components/overlays/card_styles';
import { CentredModal } from '@/components/overlays/centred_modal';
import { CloseButton } from '@/components/overlays/close_button';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, INK } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { createUnchangedReviewRequest, getReviewGroups } from './review_record';

type Props = { userData: UserProfile; isVisible: boolean; setIsVisible: (isVisible: boolean) => void };

const { PERSONAL_INFORMATION } = SCREENS_CONFIG.SETTINGS;
/**
 * Separate from the translated text, because the support link stands between the two.
 */
const FULL_STOP = '.';
/**
 * Given to the modal as `hide`, so that its own requests to close have no effect. The card closes
 * through its close button, through editing or after a successful confirmation.
 */
const stay = () => undefined;

/** Asks the user once a year to confirm or edit their personal data. Not used by any screen yet. */
export function AnnualReviewModal({ userData, isVisible, setIsVisible }: Props) {
  const appStore = useStores();
  const { navigate } = useAppNavigation();
  const close = () => setIsVisible(false);
  // Saves nothing. The `yearlyCheck` parameter tells the opened screen that the user came from the
  // review.
  const edit = () => {
    navigate(PERSONAL_INFORMATION, { yearlyCheck: true });
    close();
  };
  const confirm = async () => {
    // If saving fails, the card stays open and the user can confirm again.
    if (!(await saveProfile(appStore, { part: 'review', body: createUnchangedReviewRequest(userData) })))
      return;
    // Closes the card before opening the screen, to which `turnOnPopup` is passed only after a
    // successful save.
    close();
    navigate(PERSONAL_INFORMATION, { turnOnPopup: true });
  };
  return (
    <CentredModal
      hasClose
      hideCloseButton
      canSwipe={false}
      isVisible={isVisible}
      hide={stay}
      name="annual_review:title"
      style={styles.card}
    >
      <BaseText accessibilityRole="header" textKey="annual_review:title" style={styles.title} />
      <FittingScroll style={styles.scroll}>
        <BaseText style={[noticeStyles.text, styles.text]}>
          {i18n.t('annual_review:main_text')}
          <SupportLink />
          {FULL_STOP}
        </BaseText>
        {getReviewGroups(userData).map(([label, rows]) => (
          <PersonalInfoBox key={label} light label={label} rows={rows} />
        ))}
      </FittingScroll>
      <View style={styles.buttons}>
        <BaseButton
          text="annual_review:edit"
          onPress={edit}
          style={[styles.button, styles.edit]}
          textStyle={styles.editText}
        />
        <BaseButton
          gradient
          text="common:confirm"
          onPress={confirm}
          style={styles.button}
          gradientStyle={styles.gradient}
        />
      </View>
      <CloseButton onPress={close} style={cardStyles.close} />
    </CentredModal>
  );
}

/**
 * Shared by the button and its gradient, so that the gradient covers the full height.
 */
const BUTTON_HEIGHT = scaleHeight(53);

/**
 * `flexGrow: 0` keeps the scroll area from growing beyond its content. The edit button has neither
 * shadow nor elevation, so it looks flat on both platforms.
 */
const styles = StyleSheet.create({
  card: { padding: scaleWidth(20), borderRadius: scaleHeight(20) },
  title: { ...cardStyles.centredTitle, marginBottom: scaleHeight(12) },
  scroll: { flexGrow: 0 },
  text: { marginBottom: scaleHeight(16) },
  buttons: { flexDirection: 'row', gap: scaleWidth(11) },
  button: { flex: 1, width: 'auto', height: BUTTON_HEIGHT, borderRadius: scaleHeight(11) },
  gradient: { height: BUTTON_HEIGHT, borderRadius: scaleHeight(11) },
  edit: { backgroundColor: COLORS.PICTON_BLUE_01, shadowOpacity: 0, elevation: 0 },
  editText: { color: INK.link },
});
