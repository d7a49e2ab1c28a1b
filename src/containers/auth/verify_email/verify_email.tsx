import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, FONTS } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { readClipboard } from '@/platform/clipboard';
import { animateLayout } from '@/platform/layout_animation';
import { platformOS } from '@/platform/os';
import { isNotchDevice, scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { useClipboardOffer } from '../session/use_clipboard_offer';
import { pageStyles } from '../sign_up/page_styles';
import { QuestionButton } from '../sign_up/question_button';
import { useConfirmation } from './use_confirmation';

const LENGTH = 6;
const FULL_STOP = '.';

/** Takes the code that was mailed to a new account's address. */
export function VerifyEmail() {
  const { email, ...credentials } = useRoute<RouteProp<RouteParams, 'VerifyEmail'>>().params;
  const { submit, resend } = useConfirmation(credentials);
  const field = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  const [wasComplete, setWasComplete] = useState(false);
  const isPasteOffered = useClipboardOffer(field);

  const change = (text: string) => {
    setCode(text);
    if (text.length !== LENGTH) return;
    Keyboard.dismiss();
    animateLayout();
    setWasComplete(true);
    submit(text);
  };

  return (
    <BaseWrapper
      backButton
      bounces={false}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      <BaseText accessibilityRole="header" textKey="verify_email:title" style={pageStyles.title} />
      {email ? (
        <BaseText style={pageStyles.text}>
          {i18n.t('verify_email:description')}
          <BaseText style={[pageStyles.text, styles.address]}>{email}</BaseText>
          {FULL_STOP}
        </BaseText>
      ) : null}
      <BaseText textKey="verify_email:description2" style={pageStyles.text} />
      <BaseInput
        refProp={field}
        accessibilityLabel={i18n.t('spoken:code')}
        placeholder=""
        value={code}
        onChangeText={change}
        keyboardType="number-pad"
        autoCapitalize="none"
        style={styles.code}
        wrapperStyle={styles.field}
      />
      <View style={styles.footer}>
        {wasComplete ? <BaseButton gradient text="common:verify" onPress={() => submit(code)} /> : null}
        {isPasteOffered && !code && !wasComplete ? (
          <BaseButton
            gradient
            text="common:paste_from_clipboard"
            onPress={() => readClipboard().then(change)}
          />
        ) : null}
        <QuestionButton question="verify_email:footer_title" answer="verify_email:resend" onPress={resend} />
      </View>
    </BaseWrapper>
  );
}

const styles = StyleSheet.create({
  content: {
    paddingTop: scaleHeight(platformOS.isIOS ? 110 : 85),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: scaleHeight(isNotchDevice ? 35 : 20),
  },
  address: { color: COLORS.PICTON_BLUE, fontFamily: FONTS.MEDIUM },
  field: { marginTop: scaleHeight(50) },
  code: {
    minWidth: 0,
    height: scaleHeight(56),
    textAlign: 'center',
    fontSize: scaleFont(32),
    lineHeight: scaleFont(40),
  },
  footer: { marginTop: 'auto', paddingTop: scaleHeight(30), gap: scaleHeight(10) },
});
