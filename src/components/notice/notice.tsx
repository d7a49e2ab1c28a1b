import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { BaseButton } from '../buttons/base_button';
import { cardStyles } from '../overlays/card_styles';
import { CentredModal } from '../overlays/centred_modal';
import { CloseButton } from '../overlays/close_button';
import { FittingScroll } from '../overlays/fitting_scroll';
import { BaseText } from '../text/base_text';

type Props = PropsWithChildren<{
  isVisible: boolean;
  title: TextKey;
  onHide: () => void;
  /** True if only the buttons of the notice close it, not a swipe or a tap on the backdrop. */
  isPersistent?: boolean;
  button?: { text: TextKey; onPress: () => void };
}>;

/** Dialog with a message that the user reads before the next step. An optional button leads to this step. */
export function Notice({ isVisible, title, onHide, isPersistent = false, button, children }: Props) {
  return (
    <CentredModal
      hasClose
      isVisible={isVisible}
      hide={isPersistent ? keepOpen : onHide}
      canSwipe={!isPersistent}
      hideCloseButton
      name={title}
      style={styles.card}
    >
      <BaseText accessibilityRole="header" textKey={title} style={cardStyles.centredTitle} />
      <FittingScroll style={styles.scroll} contentContainerStyle={styles.content}>
        {children}
      </FittingScroll>
      {button ? <BaseButton gradient {...button} style={styles.button} /> : null}
      <CloseButton onPress={onHide} style={cardStyles.close} />
    </CentredModal>
  );
}

const keepOpen = () => undefined;

/** Styles for the paragraphs of a `Notice`. */
export const noticeStyles = StyleSheet.create({
  text: { ...TEXT.body, textAlign: 'center', color: INK.quiet },
});

const styles = StyleSheet.create({
  card: { padding: scaleHeight(20) },
  scroll: { flexGrow: 0, marginTop: scaleHeight(16) },
  content: { gap: scaleHeight(14) },
  button: { marginTop: scaleHeight(20) },
});
