/*
 * Asks the back end for a password reset email when the user presses the button. `sendEmail`
 * passes the request to `sendWithLoader` and, if that returns a truthy result, sets a message at
 * the top of the app.
 */
import { Image, StyleSheet } from 'react-native';
import { requestNow } from '@/actions/requests/request_now';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import { images } from '@/assets/images';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';

/** Sends an email with a link to the web page where the user chooses a new password. */
export function ChangePassword() {
  const appStore = useStores();
  const { authStore, utilsStore } = appStore;

  const sendEmail = async () => {
    // Passed as a function, so that `sendWithLoader` decides when the request starts.
    const requestEmail = () => requestNow(appStore, 'ResetPassword', { userName: authStore.userName });
    if (await sendWithLoader(appStore, requestEmail))
      utilsStore.setTopMessageKey('change_password:email_was_sent');
  };
  return (
    <BaseWrapper backButton title="change_password:title" contentContainerStyle={styles.content}>
      <Image source={images.stayInTheLoop} style={styles.picture} />
      <BaseText textKey="change_password:description" style={styles.text} />
      <BaseButton gradient text="change_password:confirm" onPress={sendEmail} />
    </BaseWrapper>
  );
}

/**
 * The bottom padding is the larger of the two sizes, not their sum: 34 and 20 would give 34, and 0
 * and 20 would give 20. The picture uses `scaleWidth` for its height as well, which keeps it
 * square.
 */
const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleHeight(24),
    paddingTop: scaleHeight(30),
    paddingBottom: Math.max(SIZES.BOTTOM_INSET, SIZES.PAGE_FOOT),
  },
  picture: { width: scaleWidth(280), height: scaleWidth(280), resizeMode: 'contain' },
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
});
