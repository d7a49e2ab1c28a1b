/*
 * Collects two answers in local state and hands the marketing one to the caller when the consent
 * button is pressed. The first checkbox only enables that button. A bubble with contact details
 * can open over the card; while it is open, a pressable layer drawn last covers the card's
 * content, so that a tap there closes the bubble instead of reaching the controls below.
 */
import { useState } from 'react';
import { type LayoutRectangle, Pressable, StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CheckBox } from '@/components/checkboxes/check_box';
import { BLUE_BADGE, GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { CentredModal } from '@/components/overlays/centred_modal';
import { BaseText } from '@/components/text/base_text';
import { TEXT } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { ContactBubble } from './contact_bubble';

type Props = {
  isVisible: boolean;
  /** Called with the user's choice about marketing emails. This function must also hide the sheet. */
  onPress: (receiveMarketingEmails: boolean) => void;
  onHide: () => void;
};

/**
 * This one translation key serves both as the modal's name and as the text of its heading.
 */
const TITLE = 'sign_up:consent_title';

/**
 * Asks for the user's consent before an account is opened. The checkboxes keep their state when the sheet is closed.
 */
export function CheckboxModal({ isVisible, onPress, onHide }: Props) {
  // Keeps the consent button disabled until it is true. The value isn't passed to `onPress`.
  const [isOfAge, setIsOfAge] = useState(false);
  // Starts as false, so a user who never touches this checkbox hasn't agreed to marketing emails.
  const [wantsMarketing, setWantsMarketing] = useState(false);
  const [isBubbleOpen, setIsBubbleOpen] = useState(false);
  // `ContactBubble` reads only `x` and `y`. Before the first layout event both are 0, which would
  // put the bubble's anchor at `top: -scaleHeight(15)` and `left: LABEL_LEFT`.
  const [infoIcon, setInfoIcon] = useState<LayoutRectangle>({ x: 0, y: 0, width: 0, height: 0 });

  // Takes the place of `onHide` while the bubble is open, so a first request to hide closes just
  // the bubble and a second one hides the dialog.
  const closeBubble = () => setIsBubbleOpen(false);
  return (
    <CentredModal
      isVisible={isVisible}
      hide={isBubbleOpen ? closeBubble : onHide}
      name={TITLE}
      style={styles.card}
    >
      <GradientIcon
        {...BLUE_BADGE}
        iconType="feather"
        iconName="check-square"
        style={styles.badge}
        iconStyle={styles.disc}
      />
      <BaseText accessibilityRole="header" textKey={TITLE} style={styles.title} />
      <CheckBox
        text="sign_up:old_checkbox_description"
        labelStyle={styles.label}
        isChecked={isOfAge}
        onPress={() => setIsOfAge(!isOfAge)}
      />
      <View>
        <CheckBox
          text="sign_up:notification_checkbox"
          labelStyle={styles.label}
          isChecked={wantsMarketing}
          onPress={() => setWantsMarketing(!wantsMarketing)}
          onPressInfo={() => setIsBubbleOpen(true)}
          onLayout={({ nativeEvent }) => setInfoIcon(nativeEvent.layout)}
        />
        {isBubbleOpen ? <ContactBubble icon={infoIcon} /> : null}
      </View>
      <BaseButton
        gradient
        disabled={!isOfAge}
        text="sign_up:consent"
        onPress={() => onPress(wantsMarketing)}
      />
      {isBubbleOpen ? (
        <Pressable
          accessibilityLabel={i18n.t('common:close')}
          accessibilityRole="button"
          onPress={closeBubble}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </CentredModal>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: scaleFont(12) },
  card: { paddingHorizontal: scaleWidth(16), paddingVertical: scaleHeight(20), gap: scaleHeight(16) },
  badge: { width: scaleHeight(80), height: scaleHeight(80), marginVertical: 0 },
  disc: { width: scaleHeight(48), height: scaleHeight(48) },
  title: {
    ...TEXT.title,
    marginBottom: scaleHeight(4),
    textAlign: 'center',
  },
});
