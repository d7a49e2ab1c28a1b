import { StyleSheet } from 'react-native';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { BaseButton } from '../../buttons/base_button';
import { CodeField } from '../../inputs/code_field';
import { CopyField } from '../../list_items/copy_field';
import { cardStyles } from '../../overlays/card_styles';
import { CentredModal } from '../../overlays/centred_modal';
import { FittingScroll } from '../../overlays/fitting_scroll';
import { BaseText } from '../../text/base_text';

type Props = {
  isVisible: boolean;
  hide: () => void;
  title: TextKey;
  /** Two-factor key for the authenticator app. */
  secret: string;
  /** Short form of the two-factor key, which is shown instead of the whole key. */
  shownSecret?: string;
  code: string;
  setCode: (code: string) => void;
  /** Called when the user enables two-factor authentication. If missing, the button is disabled. */
  enable?: () => void;
};

/** Shows a two-factor key to copy, and a field for the first code from the authenticator app. */
export const EnrolmentCard = (props: Props) => (
  <CentredModal isVisible={props.isVisible} hide={props.hide} name={props.title}>
    <FittingScroll contentContainerStyle={styles.content}>
      <BaseText accessibilityRole="header" textKey={props.title} style={cardStyles.title} />
      <BaseText textKey="settings:enable_2fa.description" style={cardStyles.text} />
      <CopyField
        label="settings:enable_2fa.copy_label"
        value={props.secret}
        placeholder={props.shownSecret}
        style={styles.key}
      />
      <CodeField
        label="settings:enable_2fa.field_label"
        placeholder="settings:enable_2fa.field_placeholder"
        value={props.code}
        onChangeText={props.setCode}
        style={styles.code}
      />
      <BaseButton
        gradient
        disabled={!props.enable}
        text="settings:enable_2fa.enable"
        onPress={props.enable}
        style={styles.button}
      />
    </FittingScroll>
  </CentredModal>
);

const styles = StyleSheet.create({
  content: { padding: scaleWidth(20), paddingTop: scaleHeight(22) },
  key: { width: '100%', marginBottom: scaleHeight(40) },
  code: { textAlign: 'center' },
  button: { marginTop: scaleHeight(30) },
});
