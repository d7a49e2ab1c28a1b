/*
 * Collects the name, email address, amount and code of a missing e-Transfer. `buildInteracReport`
 * checks the whole form on each render and decides whether `ReportForm` can send it. The messages
 * under the email address and the code are separate state that only informs the user and doesn't
 * enable or disable the button. Both paths use the same validators on trimmed text, so a message
 * and the state of the button can't contradict each other over spaces at the ends.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import type { MissingInteracDepositReport } from '@/api/records/missing_deposits';
import { IconButton } from '@/components/buttons/icon_button';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleHeight } from '@/platform/scale';
import { getEmailValidationError, getInteracCodeError } from '@/services/validators';
import { type AnyText, i18n, type TextKey } from '@/translations';
import { buildInteracReport, EMPTY_INTERAC_REPORT } from './interac_report';
import { ReportForm } from './report_form';
import { reportStyles } from './report_styles';

type Props = {
  isVisible: boolean;
  hide: () => void;
  /** Sends the report, and returns whether this succeeded. After a failure, the form keeps its input. */
  submit: (report: MissingInteracDepositReport) => Promise<boolean>;
};

/** Form for reporting an e-Transfer that has not arrived. Keeps its input when the user closes and reopens it. */
export function MissingDepositModal({ isVisible, hide, submit }: Props) {
  // Lives here and not inside the dialog's content, so it lasts as long as this component stays
  // mounted, whatever `isVisible` says.
  const [entered, setEntered] = useState(EMPTY_INTERAC_REPORT);
  // The messages are set when a field loses focus and cleared when it gains focus, so the user
  // isn't told about an error while still typing. An empty string is the state without a message.
  const [emailError, setEmailError] = useState<AnyText>('');
  const [codeError, setCodeError] = useState<AnyText>('');
  // The keyboard's "next" key follows these references from the name to the email address, the
  // amount and then the code. A new field in between needs its own reference and a change to the
  // handler before it.
  const email = useRef<TextInput>(null);
  const amount = useRef<TextInput>(null);
  const code = useRef<TextInput>(null);
  // Takes the latest state as its base, so that two changes before the next render both survive.
  const edit = (change: Partial<typeof entered>) => setEntered((known) => ({ ...known, ...change }));

  return (
    <ReportForm
      isVisible={isVisible}
      hide={hide}
      title="deposit:missing_form"
      description="deposit:bad_message_number"
      report={buildInteracReport(entered)}
      submit={submit}
      done={() => {
        // Runs only after a successful submission. `hide` alone leaves the input in place, so
        // emptying the form here keeps a report that was already sent from being offered again.
        setEntered(EMPTY_INTERAC_REPORT);
        hide();
      }}
    >
      <LongLabel text="deposit:missing_name" />
      <BaseInput
        accessibilityLabel={i18n.t('deposit:missing_name')}
        placeholder=""
        autoCapitalize="none"
        returnKeyType="next"
        value={entered.name}
        onChangeText={(name) => edit({ name })}
        onSubmitEditing={() => email.current?.focus()}
      />
      <LongLabel text="deposit:missing_email" />
      <BaseInput
        refProp={email}
        accessibilityLabel={i18n.t('deposit:missing_email')}
        placeholder=""
        keyboardType="email-address"
        autoCapitalize="none"
        returnKeyType="next"
        value={entered.email}
        onChangeText={(text) => edit({ email: text })}
        onFocus={() => setEmailError('')}
        onBlur={() => setEmailError(getEmailValidationError(entered.email.trim()))}
        onSubmitEditing={() => amount.current?.focus()}
        errorMessage={emailError}
      />
      <BaseInput
        refProp={amount}
        label="send_receive:md_modal.amount"
        placeholder=""
        keyboardType="numeric"
        addCommasToValue
        autoComplete="off"
        returnKeyType="next"
        value={entered.amount}
        onChangeText={(text) => edit({ amount: text })}
        onSubmitEditing={() => code.current?.focus()}
        wrapperStyle={reportStyles.field}
      />
      <BaseInput
        refProp={code}
        label="deposit:missing_code"
        placeholder=""
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        returnKeyType="done"
        value={entered.code}
        onChangeText={(text) => edit({ code: text })}
        onFocus={() => setCodeError('')}
        onBlur={() => setCodeError(getInteracCodeError(entered.code.trim()))}
        errorMessage={codeError}
        wrapperStyle={reportStyles.field}
      >
        <IconButton
          label="common:learn_more"
          type="ant"
          name="questioncircle"
          color={COLORS.CADET_BLUE}
          onPress={() => void openUrl(URLS.missingDeposit)}
        />
      </BaseInput>
    </ReportForm>
  );
}

/** Label for long text. The built-in label of a field has only one line. */
const LongLabel = ({ text }: { text: TextKey }) => (
  <BaseText capitalize textKey={text} style={styles.label} />
);

/**
 * The form's content puts a gap of 16 scaled units between its children, and a long label is a
 * child of its own. The margin of -16 cancels that gap, so the label sits directly above its
 * field. If the gap in `reportStyles.content` changes, this number must change with it.
 */
const styles = StyleSheet.create({
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, marginBottom: -scaleHeight(16), color: INK.quiet },
});
