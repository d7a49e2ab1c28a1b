import { LinearGradient } from 'expo-linear-gradient';
import { type PropsWithChildren, type ReactNode, type RefObject, useRef } from 'react';
import {
  type ColorValue,
  type ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { aboveSystemBar } from '@/platform/safe_area';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { onScrollEnd } from '@/platform/scroll_end';
import type { AnyText } from '@/translations';
import { BackButton } from '../buttons/back_button';
import { CloseButton } from '../overlays/close_button';
import { BaseText } from '../text/base_text';
import { PageScroll } from './page_scroll';

type Props = PropsWithChildren<
  Pick<ScrollViewProps, 'scrollEnabled' | 'bounces' | 'refreshControl' | 'contentContainerStyle'> & {
    title?: AnyText;
    titleStyles?: StyleProp<TextStyle>;
    /**
     * Distance of the back button and the title from the top. Increase this distance if there is a taller element
     * beside them.
     */
    headerTop?: number;
    /** Element between the title and the content. */
    header?: ReactNode;
    /** True to render the children without a scroll view. */
    withoutScroll?: boolean;
    refProp?: RefObject<ScrollView | null>;
    /**
     * Space in points that stays visible below the focused field, for example for a button that belongs to the field.
     */
    belowField?: number;
    /** Called each time the user has stopped scrolling, so that the screen can load more content. */
    loadMore?: () => void;
    style?: StyleProp<ViewStyle>;
    closeButton?: boolean;
    closeButtonStyle?: StyleProp<ViewStyle>;
    backButton?: boolean;
    backButtonStyles?: StyleProp<ViewStyle>;
    arrowStyle?: StyleProp<TextStyle>;
    /**
     * Called by the back button and the close button. By default, the back button goes back one screen, and the close
     * button does nothing.
     */
    onBackButtonPress?: () => void;
    /** Colours of the background from top to bottom. */
    gradientColors?: readonly ColorValue[];
  }
>;

/**
 * Frame of a screen. Its scroll view keeps the focused field above the keyboard. Its buttons react to the first press
 * even while the keyboard is open.
 */
export function BaseWrapper({
  title,
  titleStyles,
  headerTop = SIZES.HEADER_TOP,
  header,
  withoutScroll,
  refProp,
  belowField = FIELD_TO_KEYBOARD,
  loadMore,
  contentContainerStyle,
  style,
  closeButton,
  closeButtonStyle,
  backButton,
  backButtonStyles,
  arrowStyle,
  onBackButtonPress,
  gradientColors,
  children,
  ...scrolling
}: Props) {
  const own = useRef<ScrollView>(null);
  const frame = (
    // `collapsable={false}` stops React Native from removing this view and moving its buttons into the parent view.
    // There, the buttons would cover the overlays of the page.
    <View collapsable={false} style={[styles.fill, style]}>
      {closeButton ? (
        <CloseButton onPress={onBackButtonPress} size={20} style={[styles.close, closeButtonStyle]} />
      ) : null}
      {backButton ? (
        <BackButton
          arrowStyle={arrowStyle}
          onPress={onBackButtonPress}
          style={[styles.back, { top: headerTop }, backButtonStyles]}
        />
      ) : null}
      {title ? (
        <BaseText
          accessibilityRole="header"
          textKey={title}
          style={[styles.title, { marginTop: headerTop - scaleFont(3) }, titleStyles]}
        />
      ) : null}
      {header}
      {withoutScroll ? (
        children
      ) : (
        <PageScroll
          belowField={belowField}
          contentContainerStyle={[styles.content, contentContainerStyle]}
          keyboardShouldPersistTaps="handled"
          scroll={refProp ?? own}
          showsVerticalScrollIndicator={false}
          {...onScrollEnd(loadMore)}
          {...scrolling}
        >
          {children}
        </PageScroll>
      )}
    </View>
  );
  if (!gradientColors?.length) return frame;
  return (
    <LinearGradient colors={twoOrMore(gradientColors)} style={styles.fill}>
      {frame}
    </LinearGradient>
  );
}

const FIELD_TO_KEYBOARD = 20;

const twoOrMore = ([first = COLORS.TRANSPARENT, second = first, ...rest]: readonly ColorValue[]) =>
  [first, second, ...rest] as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: {
    ...TEXT.title,
    marginBottom: scaleHeight(10),
    textAlign: 'center',
    color: COLORS.BLACK,
  },
  content: { flexGrow: 1, paddingHorizontal: scaleWidth(20), paddingBottom: aboveSystemBar(0) },
  /**
   * Keeps the back button and the close button in front of the content. They are rendered before the content, so that
   * screen readers read them first.
   */
  back: { zIndex: 1 },
  close: {
    zIndex: 1,
    position: 'absolute',
    top: scaleHeight(15),
    right: scaleHeight(15),
  },
});
