import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { GradientIcon } from '@/components/gradient_icon/gradient_icon';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { TEXT } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight } from '@/platform/scale';
import type { AnyText } from '@/translations';

type Props = PropsWithChildren<{ title?: AnyText; headline: AnyText; button: AnyText }>;

/**
 * Modal page that shows the result of a staking request. The form is already closed, so closing this page returns to
 * the page from which the user opened the form.
 */
export function ResultPage({ title, headline, button, children }: Props) {
  const { popToTop } = useAppNavigation();
  return (
    <CardPage
      title={title}
      close={popToTop}
      footer={<BaseButton gradient text={button} onPress={popToTop} />}
      contentContainerStyle={styles.content}
    >
      <GradientIcon />
      <BaseText accessibilityRole="header" textKey={headline} style={styles.headline} />
      {children}
    </CardPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: scaleHeight(16), paddingBottom: scaleHeight(16) },
  headline: { ...TEXT.heading, textAlign: 'center' },
});
