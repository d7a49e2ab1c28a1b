/*
 * Fills a `Notice` with a single paragraph that has the support link in its middle, and a button
 * for changing the number.
 */
import { Notice, noticeStyles } from '@/components/notice/notice';
import { SupportLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { i18n } from '@/translations';

/**
 * Pressing the button calls only `onPress`. The notice stays open until the parent sets
 * `isVisible` to false.
 */
type Props = { isVisible: boolean; onPress: () => void; onHide: () => void };

/** Shown if the user's phone number can't be accepted. */
export const AlternativePhoneModal = ({ isVisible, onPress, onHide }: Props) => (
  <Notice
    isVisible={isVisible}
    title="verify_identity:alternative_phone.title"
    onHide={onHide}
    button={{ text: 'verify_identity:alternative_phone.change_phone', onPress }}
  >
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:alternative_phone.desc1')}
      <SupportLink />
      {i18n.t('verify_identity:alternative_phone.desc2')}
    </BaseText>
  </Notice>
);
