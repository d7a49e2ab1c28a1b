/*
 * Lays out the page on which a new user enters the code from the confirmation email. The route
 * parameters supply both the address to display and the credentials; useConfirmation turns the
 * latter into the submit and resend actions that the shared code page and its footer question
 * call.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { FONTS, INK } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { i18n } from '@/translations';
import { CodePage } from '../page/code_page';
import { QuestionButton } from '../page/question_button';
import { useConfirmation } from './use_confirmation';

const FULL_STOP = '.';

/** Asks new users for the code that was sent to their email address. */
export function VerifyEmail() {
  // The address is split off for display, and the remaining parameters are the credentials for
  // confirming and signing in. Without an address the first paragraph is left out, but the code
  // can still be submitted.
  const { email, ...credentials } = useRoute<RouteProp<RouteParams, 'VerifyEmail'>>().params;
  const { submit, resend } = useConfirmation(credentials);
  return (
    <CodePage
      title="verify_email:title"
      submit={submit}
      submitText="common:verify"
      footer={
        <QuestionButton question="verify_email:footer_title" answer="verify_email:resend" onPress={resend} />
      }
    >
      {email ? (
        <BaseText style={headingStyles.text}>
          {i18n.t('verify_email:description')}
          <BaseText style={[headingStyles.text, styles.address]}>{email}</BaseText>
          {FULL_STOP}
        </BaseText>
      ) : null}
      <BaseText textKey="verify_email:description2" style={headingStyles.text} />
    </CodePage>
  );
}

const styles = StyleSheet.create({ address: { color: INK.link, fontFamily: FONTS.MEDIUM } });
