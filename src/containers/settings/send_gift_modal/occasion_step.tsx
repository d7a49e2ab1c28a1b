/*
 * Collects the recipient, note, occasion and card of a gift. The draft belongs to the parent: each
 * edit goes out through `change` as a partial draft and comes back in `gift`. Only the visible
 * email error and the state of the dropdown are kept here. The open list replaces the cards and
 * hides the continue button, so the user has to close it before moving on.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { ActiveGiftEvent } from '@/api/records/transfers';
import { BaseButton } from '@/components/buttons/base_button';
import { BaseInput } from '@/components/inputs/base_input';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { FONTS, INK, TEXT } from '@/config/theme';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight } from '@/platform/scale';
import { Dropdown } from '@/shared/people/personal_data/dropdown/dropdown';
import { useArrow } from '@/shared/people/personal_data/dropdown/use_arrow';
import { type AnyText, i18n } from '@/translations';
import { CardChoice } from './card_choice';
import { chooseOccasion, type GiftDraft, getEmailProblem, getNoteProblem, isAddressed } from './gift_draft';
import { getGiftEventTexts } from './gift_event_texts';
import { OccasionList } from './occasion_list';

type Props = {
  gift: GiftDraft;
  change: (part: Partial<GiftDraft>) => void;
  occasions: readonly ActiveGiftEvent[];
  next: () => void;
};

/** First step of a gift: recipient, note, occasion and card. */
export function OccasionStep({ gift, change, occasions, next }: Props) {
  const { email, note, template } = gift;
  // The email error is stored so that it appears when the field loses focus and goes away on
  // focus, not while the user types. The continue button doesn't depend on it, since `isAddressed`
  // checks the draft itself.
  const [shownProblem, setShownProblem] = useState<AnyText>('');
  const [isOpen, setIsOpen] = useState(false);
  const { rotation, turn } = useArrow();
  // An index outside the list gives an empty event and no cards instead of an error.
  const { event = '', templates = [] } = occasions[gift.occasion] ?? {};

  // `animateLayout` comes before the state change, so that it can apply to the layout change that
  // follows. The arrow and the list get the same new value, which keeps them in step.
  const toggleDropDown = () => {
    Keyboard.dismiss();
    animateLayout();
    turn(!isOpen);
    setIsOpen(!isOpen);
  };
  const choose = (index: number) => {
    const occasion = occasions[index];
    // Keep the card if the user selects the same occasion again.
    const isUnchanged = index === gift.occasion && !!template;
    // A new draft has occasion 0 and no card, so choosing index 0 still goes through
    // `chooseOccasion`, which selects the card if there is only one. Moving to an occasion with
    // several cards sets the card to '', and the user must pick again.
    if (occasion && !isUnchanged) change(chooseOccasion(index, occasion));
    // Closes the list even if the choice changed nothing.
    toggleDropDown();
  };

  return (
    <CardPage
      title="gifts:send_gift"
      contentContainerStyle={styles.content}
      footer={
        isOpen ? null : (
          <BaseButton gradient text="gifts:continue" disabled={!isAddressed(gift)} onPress={next} />
        )
      }
    >
      <BaseInput
        label="gifts:email"
        placeholder="gifts:email_placeholder"
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        maxLength={80}
        value={email}
        onChangeText={(text) => change({ email: text })}
        onFocus={() => setShownProblem('')}
        onBlur={() => setShownProblem(getEmailProblem(gift))}
        errorMessage={shownProblem}
      />
      <BaseInput
        label="gifts:message"
        placeholder="gifts:message_placeholder"
        maxLength={200}
        value={note}
        onChangeText={(text) => change({ note: text })}
        errorMessage={getNoteProblem(gift)}
      />
      <Dropdown
        isDark
        label="gifts:event"
        value={i18n.t(getGiftEventTexts(event).textKey)}
        rotation={rotation}
        onPress={toggleDropDown}
      />
      {isOpen ? (
        <OccasionList occasions={occasions} chosen={gift.occasion} onChoose={choose} />
      ) : (
        <>
          <BaseText capitalize textKey="gifts:template" style={styles.label} />
          <CardChoice
            templates={templates}
            chosen={template}
            onChoose={(file) => change({ template: file })}
          />
        </>
      )}
    </CardPage>
  );
}

/**
 * The label's negative margin takes 18 off the gap of 30, so the cards sit about 12 below it
 * before scaling.
 */
const styles = StyleSheet.create({
  content: { gap: scaleHeight(30), paddingTop: scaleHeight(34), paddingBottom: scaleHeight(16) },
  label: {
    ...TEXT.caption,
    marginBottom: -scaleHeight(18),
    fontFamily: FONTS.MEDIUM,
    color: INK.quiet,
  },
});
