import type { PropsWithChildren, ReactNode, RefObject } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { IconButton } from '../buttons/icon_button';
import { CloseButton } from '../overlays/close_button';
import { PullBar } from '../overlays/pull_bar';
import { BaseText } from '../text/base_text';
import { Question } from '../text/question';
import { BaseWrapper } from './base_wrapper';
import { KeyboardWrapper } from './keyboard_wrapper';
import { PageFooter } from './page_footer';

type Props = PropsWithChildren<{
  title?: AnyText;
  /** Element next to the title. */
  aside?: ReactNode;
  /** Closes the page. By default, the app goes back one screen. */
  close?: () => void;
  /** Returns to the previous step. Only for pages with several steps. */
  back?: () => void;
  /** Element that stays visible below the content and above the keyboard. */
  footer?: ReactNode;
  /** True for children that scroll by themselves, such as a list. */
  withoutScroll?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Scroll view of the content. */
  refProp?: RefObject<ScrollView | null>;
  /** True to hide the header, so that the content has more space, for example while the keyboard is open. */
  isHeaderHidden?: boolean;
}>;

/**
 * Frame of a modal page, which slides up over the other pages: a handle to pull it down, a title and a close button.
 */
export function CardPage({ title, aside, close, back, footer, isHeaderHidden, children, ...content }: Props) {
  const { goBack } = useAppNavigation();
  const Title = back ? Question : BaseText;
  return (
    <KeyboardWrapper>
      {isHeaderHidden ? null : (
        <>
          <PullBar />
          <View style={styles.header}>
            {back ? <IconButton label="spoken:back" name="arrow_back" size={16} onPress={back} /> : null}
            <Title accessibilityRole={title ? 'header' : undefined} textKey={title} style={styles.title} />
            {aside}
            <CloseButton onPress={close ?? goBack} />
          </View>
        </>
      )}
      <BaseWrapper bounces={false} {...content}>
        {children}
      </BaseWrapper>
      {footer ? <PageFooter>{footer}</PageFooter> : null}
    </KeyboardWrapper>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: scaleHeight(44),
    marginTop: scaleHeight(10),
    paddingHorizontal: scaleWidth(20),
  },
  title: { ...TEXT.title, flex: 1 },
});
