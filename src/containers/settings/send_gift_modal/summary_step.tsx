/*
 * Lays out a finished gift draft for a last look before sending. The gift, event and product come
 * in as props and the sender's name and email come from the user store, so nothing can be edited
 * here and no state is kept. The footer button hands control to `send`, and the page header gets
 * `back`. Since the component is an observer, it renders again when the observable user data it
 * reads changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { FIELD_TEXT } from '@/components/inputs/input_styles';
import { Logo } from '@/components/list_items/base_row/logo';
import { AmountText } from '@/components/text/amount_text';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { ProductConfig } from '@/config/web_config';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { amountText } from '@/utils/amount_text';
import { CardPicture } from './card_picture';
import { type GiftDraft, getNote, getRecipient } from './gift_draft';
import { getGiftEventTexts } from './gift_event_texts';

type Props = {
  gift: GiftDraft;
  event: string;
  product: ProductConfig;
  back: () => void;
  /**
   * Given to the footer button as its press handler, so the returned promise goes to the button.
   * This step doesn't wait for the result.
   */
  send: () => Promise<void>;
};

/** Shows the gift as the recipient will see it. */
export const SummaryStep = observer(({ gift, event, product, back, send }: Props) => {
  // Either record can be absent. Missing names become empty strings and the outer trim removes the
  // leftover space: "Ann" without a last name gives "Ann " and then "Ann". Without any name, the
  // sentence gets an empty sender.
  const { userData, userInfo } = useStores().userStore;
  // The amount appears twice, inside the sentence through `amountText` and in its own row through
  // `AmountText`. Both receive the same product, so the two figures refer to the same currency.
  const { template, amount } = gift;
  // Read once because it decides whether the message block exists and also fills it. An empty note
  // drops the label together with the text.
  const note = getNote(gift);
  return (
    <CardPage
      title="gifts:summary"
      back={back}
      contentContainerStyle={styles.content}
      footer={<BaseButton gradient text="gifts:send" onPress={send} />}
    >
      <View accessible style={styles.message}>
        <BaseText capitalize textKey="gifts:email" style={styles.label} />
        <BaseText style={styles.recipient}>{getRecipient(gift)}</BaseText>
      </View>
      <CardPicture template={template} style={styles.picture} />
      <BaseText style={styles.sentence}>
        {i18n.t(getGiftEventTexts(event).sentence, {
          sender: `${userData?.firstName ?? ''} ${userData?.lastName ?? ''}`.trim(),
          gift: amountText(amount, product),
        })}
      </BaseText>
      {note ? (
        <View style={styles.message}>
          <BaseText capitalize textKey="gifts:message_descr" style={styles.label} />
          <BaseText style={TEXT.body}>{note}</BaseText>
        </View>
      ) : null}
      <View accessible style={styles.amount}>
        <BaseText capitalize textKey="gifts:amount" style={styles.label} />
        <Logo uri={product.iconMobile} size={22} />
        <AmountText of={product} style={styles.figure}>
          {amount}
        </AmountText>
      </View>
      <BaseInput
        disabled
        label="gifts:sender_email"
        placeholder="gifts:email_placeholder"
        value={String(userInfo?.Email ?? '')}
        wrapperStyle={styles.sender}
      />
    </CardPage>
  );
});

/**
 * Overrides such as `lineHeight` and `fontFamily` must follow the spread text style, or the spread
 * would replace them. The picture takes its height from its width: 320 wide gives 240 high.
 */
const styles = StyleSheet.create({
  content: { gap: scaleHeight(18), paddingTop: scaleHeight(12), paddingBottom: scaleHeight(16) },
  picture: { width: '100%', aspectRatio: 4 / 3, borderRadius: scaleHeight(12) },
  sentence: { ...TEXT.row, lineHeight: TEXT.row.lineHeight * 1.2 },
  recipient: { ...FIELD_TEXT, color: COLORS.HAITI },
  message: { gap: scaleHeight(4) },
  label: { ...TEXT.caption, fontFamily: FONTS.MEDIUM, color: INK.quiet },
  amount: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  figure: { ...TEXT.row, flexShrink: 1, fontFamily: FONTS.SEMI },
  sender: { marginTop: scaleHeight(10) },
});
