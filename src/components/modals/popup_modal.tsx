/*
 * Lays out a centred card with an optional element on top, a title, a text, one button and an
 * optional element below. It holds no state and only passes events on: the button calls `onPress`,
 * and hiding the card calls `onHide`. Pressing the button doesn't hide anything by itself, so a
 * caller that wants this must do it in its own handler.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CentredModal } from '@/components/overlays/centred_modal';
import { BaseText } from '@/components/text/base_text';
import { FONTS, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';

/**
 * The component is memoised and props are compared by reference, so a render is skipped only if
 * the caller passes the same functions and elements again.
 */
type Props = {
  isVisible: boolean;
  onPress: () => void;
  onHide: () => void;
  hideCloseButton?: boolean;
  title: AnyText;
  textKey: AnyText;
  buttonText?: AnyText;
  /** Element above the title. */
  topRender?: ReactNode;
  /** Element below the button. */
  bottomRender?: ReactNode;
};

/** Message with one button. Stays visible until the caller sets `isVisible` to false. */
export const PopupModal = memo(function PopupModal({
  isVisible,
  onPress,
  onHide,
  hideCloseButton,
  title,
  textKey,
  buttonText,
  topRender,
  bottomRender,
}: Props) {
  // `||` makes an empty string count as missing: an empty title gives the card the text as its
  // name, and an empty `buttonText` gives "common:continue".
  return (
    <CentredModal
      isVisible={isVisible}
      hide={onHide}
      name={title || textKey}
      hideCloseButton={hideCloseButton}
      style={styles.card}
    >
      <View style={styles.header}>{topRender}</View>
      <BaseText textKey={title} style={styles.title} />
      <BaseText textKey={textKey} style={styles.text} />
      <BaseButton
        gradient
        text={buttonText || 'common:continue'}
        onPress={onPress}
        style={styles.button}
        textStyle={styles.buttonText}
      />
      {bottomRender}
    </CentredModal>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingTop: scaleHeight(25), paddingBottom: scaleHeight(20) },
  header: { minHeight: scaleHeight(26), alignItems: 'center', paddingHorizontal: scaleWidth(20) },
  title: {
    ...TEXT.title,
    paddingHorizontal: scaleWidth(20),
    textAlign: 'center',
  },
  text: {
    ...TEXT.label,
    fontFamily: FONTS.REGULAR,
    width: '80%',
    marginVertical: scaleHeight(15),
    textAlign: 'center',
  },
  button: { width: SIZES.WIDTH - scaleWidth(80) },
  buttonText: TEXT.title,
});
