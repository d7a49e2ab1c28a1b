import type { PropsWithChildren, ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { Shield } from '@/components/overlays/shield';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';

type Props = PropsWithChildren<{
  header?: ReactNode;
  /** Content at the bottom of the page. It stays visible above the keyboard. */
  footer?: ReactNode;
  /** True to show the content on a white background. The header stays dark. */
  isLight?: boolean;
  hasPicture?: boolean;
}>;

/**
 * Layout of the verification steps and their forms. Use a different `key` for each step, so that a step doesn't start
 * with the scroll position of the previous one.
 */
export const DarkPage = ({ header, footer, isLight, hasPicture, children }: Props) => (
  <View style={styles.page}>
    {hasPicture ? (
      <Image source={images.verifyIdentityBg} resizeMode="stretch" style={styles.picture} />
    ) : null}
    <KeyboardWrapper verticalOffset={0}>
      {header ?? <View style={styles.statusBar} />}
      <BaseWrapper bounces={false} contentContainerStyle={styles.content} style={isLight && styles.light}>
        {children}
      </BaseWrapper>
      {footer ? <PageFooter>{footer}</PageFooter> : null}
    </KeyboardWrapper>
    <Shield />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.EBONY },
  statusBar: { height: SIZES.TOP_INSET },
  picture: {
    position: 'absolute',
    bottom: scaleHeight(110),
    width: SIZES.WIDTH,
    height: SIZES.HEIGHT * 0.3,
  },
  content: { paddingTop: scaleHeight(28), paddingBottom: scaleHeight(24) },
  light: {
    overflow: 'hidden',
    marginTop: scaleHeight(16),
    borderTopLeftRadius: scaleHeight(16),
    borderTopRightRadius: scaleHeight(16),
    backgroundColor: COLORS.WHITE,
  },
});
