import { BaseButton } from '@/components/buttons/base_button';
import { Spinner } from '@/components/spinner/spinner';
import { PageFooter } from '@/components/wrappers/page_footer';
import { COLORS } from '@/config/theme';
import { PartButtons } from '@/shared/money/amount_entry/part_buttons';
import { type AnyText, i18n } from '@/translations';

type Props = {
  caption: AnyText;
  canSend: boolean;
  isBusy: boolean;
  press: () => unknown;
  choosePart: (part: number) => void;
};

/** The button that sends the order, and parts of the balance to choose from. */
export const TradeFooter = ({ caption, canSend, isBusy, press, choosePart }: Props) => (
  <PageFooter>
    <BaseButton
      gradient
      accessibilityLabel={i18n.t(caption)}
      disabled={!canSend}
      onPress={isBusy ? undefined : press} // disabled, it would lose a screen reader's place
      text={caption}
    >
      {isBusy ? <Spinner size="small" color={COLORS.HAITI} /> : undefined}
    </BaseButton>
    <PartButtons choose={choosePart} />
  </PageFooter>
);
