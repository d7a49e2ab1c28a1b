import type { PropsWithChildren, RefObject } from 'react';
import { Image, type ScrollView, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { headerBeside, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';

type Props = PropsWithChildren<{
  /** Stands beside the back button. */
  hasLogo?: boolean;
  hideBackButton?: boolean;
  /** Of a form that doesn't fit above the keyboard: what stays in sight below the field in use. */
  belowField?: number;
  refProp?: RefObject<ScrollView | null>;
}>;

/** The frame of the pages that lead into the app. */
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

/** The logo is that much taller than the arrow, above it and below. */
const RISE = scaleHeight(4);
const HEADER_TOP = headerBeside(RISE);

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', marginTop: HEADER_TOP - RISE, resizeMode: 'contain' },
  backButton: { height: HEADER_TOP + scaleHeight(26) },
  statusBar: { height: SIZES.TOP_INSET },
  content: {
    paddingTop: scaleHeight(34),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
  },
});
