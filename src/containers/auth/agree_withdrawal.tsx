import { type RouteProp, StackActions, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { useFocusAfter } from '@/components/inputs/use_focus_after';
import { PullBar } from '@/components/overlays/pull_bar';
import { BaseText } from '@/components/text/base_text';
import { headingStyles } from '@/components/text/heading_styles';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { COLORS, FONTS, SIZES } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleFigure, scaleHeight, scaleWidth } from '@/platform/scale';

const WORD = 'AGREE';
/** Delay in ms before the text field gets focus, so that the modal page can start to slide in first. */
const FOCUS_DELAY = 100;

/** Asks users to type "AGREE" to accept the risk before they send crypto to an external wallet. */
export function AgreeWithdrawal() {
  const navigation = useAppNavigation();
  const { key, params } = useRoute<RouteProp<RouteParams, 'AgreeWithdrawal'>>();
  const field = useFocusAfter(FOCUS_DELAY);
  const [text, setText] = useState('');

  const change = (typed: string) => {
    setText(typed);
    if (typed === WORD) field.current?.blur();
  };

  /** Closes this modal page, even if `action` has opened another one above it. */
  const close = () =>
    navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState().key });
  const agree = async () => {
    if (await params.action()) close();
  };

  return (
    <KeyboardWrapper>
      <BaseWrapper
        belowField={8} // Less than on other pages, so that the title stays visible on the smallest phones.
        bounces={false}
        closeButton
        contentContainerStyle={styles.content}
        gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
        header={<PullBar style={styles.bar} />}
        onBackButtonPress={navigation.goBack}
      >
        <BaseText accessibilityRole="header" textKey="agree_withdrawal:title" style={headingStyles.title} />
        <BaseText textKey="agree_withdrawal:subtitle" style={headingStyles.text} />
        <BaseInput
          refProp={field}
          accessibilityLabel={WORD}
          placeholder=""
          value={text}
          onChangeText={change}
          autoCapitalize="characters"
          autoCorrect={false}
          returnKeyType="next"
          style={styles.word}
          wrapperStyle={styles.field}
        />
        {text === WORD ? (
          <BaseButton gradient text="common:agree_continue" onPress={agree} style={styles.button} />
        ) : null}
      </BaseWrapper>
    </KeyboardWrapper>
  );
}

const styles = StyleSheet.create({
  content: {
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
  },
  /** Leaves space for the close button, so that the heading doesn't scroll behind it. */
  bar: { marginBottom: scaleHeight(40) },
  field: { marginTop: scaleHeight(12) },
  word: {
    height: scaleFigure(90),
    textAlign: 'center',
    fontFamily: FONTS.SEMI,
    fontSize: scaleFigure(62),
    lineHeight: scaleFigure(76),
  },
  button: { marginTop: 'auto' },
});
