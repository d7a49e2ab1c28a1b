/*
 * Renders a centred card with either the caller's own content or a translated text, which may be
 * followed by a link to the banking page. The card keeps no state: the caller shows it through
 * `isVisible`, and both the card's own hiding and the button at the bottom end in the same
 * `onHide`.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { InfoBadge } from '@/components/gradient_icon/info_badge';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import { INK, SIZES, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { type AnyText, i18n } from '@/translations';

type Props = {
  isVisible: boolean;
  onHide: () => void;
  textKey?: AnyText;
  /** Content that replaces the text from `textKey` and the "Learn more" link. */
  customContent?: ReactNode;
};

/**
 * The one text that is shown without the link, recognised by its key. Every other non-empty key
 * gets the link.
 */
const WITHOUT_LINK: AnyText = 'add_new_bank:short_description_info';

/** Explains one field of a form. */
export const FieldInfo = memo(function FieldInfo({ isVisible, onHide, textKey = '', customContent }: Props) {
  // Because of `??`, only null or undefined content falls back to the text; `false` or an empty
  // string would leave the body blank. An empty `textKey` skips both the translation and the link,
  // so without either prop just the badge and the button are left.
  return (
    <CentredModal isVisible={isVisible} hide={onHide} name="common:learn_more" style={styles.card}>
      <InfoBadge />
      <FittingScroll style={styles.scroll} contentContainerStyle={styles.content}>
        {customContent ?? (
          <BaseText style={styles.text}>
            {textKey ? i18n.t(textKey) : ''}
            {textKey && textKey !== WITHOUT_LINK ? (
              <BaseText
                accessibilityRole="link"
                textKey="common:learn_more"
                onPress={() => openUrl(URLS.banking)}
                style={[styles.text, styles.link]}
              />
            ) : null}
          </BaseText>
        )}
      </FittingScroll>
      <BaseButton gradient text="common:close" onPress={onHide} style={styles.button} />
    </CentredModal>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingTop: scaleHeight(30), paddingBottom: scaleHeight(20) },
  scroll: { flexGrow: 0, alignSelf: 'stretch' },
  content: { alignItems: 'center' },
  text: {
    ...TEXT.body,
    width: '80%',
    textAlign: 'center',
    color: INK.quiet,
  },
  link: { color: INK.link, textDecorationLine: 'underline' },
  button: { width: SIZES.WIDTH - scaleWidth(80), marginTop: scaleHeight(20) },
});
