/*
 * Collects the amount, transaction ID, comment and receipt of a missing crypto deposit in one
 * state object. On each render, `buildCryptoReport` turns that object into a report or
 * `undefined`, and `ReportForm` enables its button only for a report. `ReportForm` calls `done`
 * only after `submit` returns true, so a failed attempt leaves the input alone. Closing the dialog
 * and sending the report both run `close`, which empties the form.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import type { MissingCryptoDepositReport } from '@/api/records/missing_deposits';
import { UploadReceiptButton } from '@/components/buttons/upload_receipt_button/upload_receipt_button';
import { BaseInput } from '@/components/inputs/base_input';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { buildCryptoReport, EMPTY_REPORT } from './crypto_report';
import { ReportForm } from './report_form';
import { reportStyles } from './report_styles';

type Props = {
  isVisible: boolean;
  hide: () => void;
  productId: number;
  /** Sends the report, and returns whether this succeeded. After a failure, the form keeps its input. */
  submit: (report: MissingCryptoDepositReport) => Promise<boolean>;
};

/** Form for reporting a crypto deposit that has not arrived. */
export function MissingDepositCrypto({ isVisible, hide, productId, submit }: Props) {
  // The upload button sets `path` and `file` together. `path` only feeds the button's picture,
  // while `file` is what goes into the report and what makes the form complete.
  const [entered, setEntered] = useState(EMPTY_REPORT);
  // These references let the keyboard's "next" key move from the amount to the transaction ID and
  // from there to the comment.
  const txId = useRef<TextInput>(null);
  const comment = useRef<TextInput>(null);
  // Merges into the latest state and not into the one from this render. A receipt that arrives
  // late changes only `path` and `file`, and can't undo text typed in the meantime.
  const edit = (change: Partial<typeof entered>) => setEntered((known) => ({ ...known, ...change }));

  // The state outlives a hidden dialog for as long as this component is mounted, so it has to be
  // emptied here, or the old input would be back on reopening.
  const close = () => {
    setEntered(EMPTY_REPORT);
    hide();
  };

  return (
    <ReportForm
      isVisible={isVisible}
      hide={close}
      title="send_receive:md_modal.title"
      description="send_receive:md_modal.description"
      report={buildCryptoReport(entered, productId)}
      submit={submit}
      done={close}
    >
      <BaseInput
        label="send_receive:md_modal.amount"
        placeholder="common:zero"
        keyboardType="numeric"
        addCommasToValue
        autoComplete="off"
        returnKeyType="next"
        value={entered.amount}
        onChangeText={(amount) => edit({ amount })}
        onSubmitEditing={() => txId.current?.focus()}
        wrapperStyle={reportStyles.field}
      />
      <BaseInput
        refProp={txId}
        label="send_receive:md_modal.tx_id"
        placeholder=""
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        returnKeyType="next"
        value={entered.txId}
        onChangeText={(text) => edit({ txId: text })}
        onSubmitEditing={() => comment.current?.focus()}
        wrapperStyle={reportStyles.field}
      />
      <BaseInput
        refProp={comment}
        label="send_receive:md_modal.comment"
        placeholder=""
        autoCapitalize="none"
        returnKeyType="done"
        value={entered.comment}
        onChangeText={(text) => edit({ comment: text })}
        wrapperStyle={reportStyles.field}
      />
      <UploadReceiptButton
        customTitleKey="send_receive:md_modal.description_upload"
        fileTitle="send_receive:md_modal.file"
        imageUri={entered.path}
        setReceipt={(path, file) => edit({ path, file })}
        titleStyles={styles.upload}
      />
    </ReportForm>
  );
}

const styles = StyleSheet.create({
  upload: { ...reportStyles.text, marginTop: scaleHeight(4), paddingHorizontal: scaleWidth(12) },
});
