import { Notice, noticeStyles } from '@/components/notice/notice';
import { SupportLink } from '@/components/notice/text_link';
import { BaseText } from '@/components/text/base_text';
import { i18n } from '@/translations';

type Props = { isVisible: boolean; onHide: () => void };

const FULL_STOP = '.';

/** Shown if no account can be opened, because another person seems to act on the user's behalf. */
export const VulnerableModal = ({ isVisible, onHide }: Props) => (
  <Notice isVisible={isVisible} title="verify_identity:vulnerable_modal.title" onHide={onHide}>
    <BaseText style={noticeStyles.text}>
      {i18n.t('verify_identity:vulnerable_modal.desc1')}
      <SupportLink />
      {FULL_STOP}
    </BaseText>
  </Notice>
);
