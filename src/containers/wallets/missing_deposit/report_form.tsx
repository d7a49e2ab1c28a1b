import type { PropsWithChildren } from 'react';
import { Keyboard } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { cardStyles } from '@/components/overlays/card_styles';
import { CentredModal } from '@/components/overlays/centred_modal';
import { FittingScroll } from '@/components/overlays/fitting_scroll';
import { BaseText } from '@/components/text/base_text';
import type { TextKey } from '@/translations';
import { reportStyles } from './report_styles';

type Props<Report> = PropsWithChildren<{
  isVisible: boolean;
  hide: () => void;
  title: TextKey;
  description: TextKey;
  /** The report to send. Undefined until the form is complete. */
  report?: Report;
  /** Sends the report, and returns whether this succeeded. */
  submit: (report: Report) => Promise<boolean>;
  /** Called when the report has been sent. The form must keep its input until then. */
  done: () => void;
}>;

/** Dialog with a form for reporting a deposit that has not arrived. */
export function ReportForm<Report>(props: Props<Report>) {
  const { isVisible, hide, title, description, report, submit, done, children } = props;
  const send = async () => {
    Keyboard.dismiss();
    if (report && (await submit(report))) done();
  };
  return (
    <CentredModal isVisible={isVisible} hide={hide} name={title} style={reportStyles.card}>
      <FittingScroll contentContainerStyle={reportStyles.content}>
        <BaseText accessibilityRole="header" textKey={title} style={cardStyles.centredTitle} />
        <BaseText textKey={description} style={reportStyles.text} />
        {children}
        <BaseButton gradient disabled={!report} text="send_receive:md_modal.submit" onPress={send} />
      </FittingScroll>
    </CentredModal>
  );
}
