import type { PropsWithChildren, RefObject } from 'react';
import { Image, type ScrollView, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { headerBeside, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = PropsWithChildren<{
  /** True to show the logo beside the back button. */
  hasLogo?: boolean;
  hideBackButton?: boolean;
  /**
   * Height of the area below the focused text field that must stay visible above the keyboard. Required for forms that
   * don't fit on the screen.
   */
  belowField?: number;
  refProp?: RefObject<ScrollView | null>;
}>;

/** Layout of the sign-in and sign-up pages. */
export function AuthPage({ hasLogo, hideBackButton, belowField, refProp, children }: Props) {
  const header = hasLogo ? (
    <Image accessibilityLabel="QOVA" source={images.qovaLabelBlack} style={styles.logo} />
  ) : (
    <View style={hideBackButton ? styles.statusBar : styles.backButton} />
  );
  return (
    <KeyboardWrapper verticalOffset={0}>
      <BaseWrapper
        backButton={!hideBackButton}
        belowField={belowField}
        bounces={false}
        contentContainerStyle={styles.content}
        header={header}
        headerTop={HEADER_TOP}
        refProp={refProp}
      >
        {children}
      </BaseWrapper>
    </KeyboardWrapper>
  );
}

/** Distance by which the logo extends above the back arrow, and also below it. */
const LOGO_OVERHANG = scaleHeight(4);
const HEADER_TOP = headerBeside(LOGO_OVERHANG);

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginTop: HEADER_TOP - LOGO_OVERHANG, resizeMode: 'contain' },
  backButton: { height: HEADER_TOP + scaleHeight(26) },
  statusBar: { height: SIZES.TOP_INSET },
  content: {
    paddingTop: scaleHeight(34),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
  },
});
