/*
 * Fills the page with a centred picture and message, plus a retry button if the caller can offer
 * one. It keeps no state.
 */
import { Image, StyleSheet, View } from 'react-native';
import { images } from '@/assets/images';
import { COLORS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { BaseButton } from './buttons/base_button';
import { BaseText } from './text/base_text';

/**
 * The promise of `onRetry` is passed on to `BaseButton`, since nothing here waits for it.
 */
type Props = { textKey: AnyText; onRetry?: () => Promise<unknown> };

/** Explains why the app can't start. With `onRetry`, it has a "Try again" button. */
export const StartNotice = ({ textKey, onRetry }: Props) => (
  <View style={styles.page}>
    <Image source={images.reload} style={styles.picture} />
    <BaseText textKey={textKey} style={styles.text} />
    {onRetry ? <BaseButton gradient text="common:try_again" onPress={onRetry} /> : null}
  </View>
);

/**
 * The text keeps its bottom margin without a button, so the content then sits half that margin
 * above the centre.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scaleWidth(30),
    backgroundColor: COLORS.WHITE,
  },
  picture: { marginBottom: scaleHeight(30) },
  text: {
    ...TEXT.row,
    marginBottom: scaleHeight(30),
    textAlign: 'center',
  },
});
