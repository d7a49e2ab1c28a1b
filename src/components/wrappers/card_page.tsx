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
  /** Stands beside the title. */
  aside?: ReactNode;
  /** One screen back, unless given. */
  close?: () => void;
  /** To the step before, on cards that have several. */
  back?: () => void;
  /** Stays in sight below the content, and above the keyboard. */
  footer?: ReactNode;
  /** The children stand as they are, such as a list that scrolls by itself. */
  withoutScroll?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Of the content, to scroll it by code. */
  refProp?: RefObject<ScrollView | null>;
  /** Leaves its room to the content, such as beside a keyboard. */
  isHeaderHidden?: boolean;
}>;

/** The frame of a card that rises above the pages: a bar to pull it down by, a title, a close button. */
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
