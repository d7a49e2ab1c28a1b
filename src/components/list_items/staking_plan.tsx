/*
 * Presents one available staking plan as a card that the user can confirm. The plan's type chooses
 * the icon and the heading, while the description also depends on whether the stake is locked.
 * Below them stand the yield and the unstaking delay. Pressing the button hands the whole plan
 * back to the caller, and the card keeps no state of its own.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { NumberText } from '@/components/text/number_text';
import { COLORS, FONTS, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { StakingManager } from '@/services/staking/staking_manager';
import { type AvailableStakingPlan, LOCKED } from '@/services/staking/views';
import { StakingPlanTypeMobile } from '@/services/staking/vocabulary';
import { i18n, phrase, type TextKey } from '@/translations';
import { Fact } from './base_row/fact';

/**
 * The card is memoized and React compares these props by reference, so a new onPress function at
 * each render of the parent makes every card render again.
 */
type Props = { plan: AvailableStakingPlan; onPress: (plan: AvailableStakingPlan) => void };

/**
 * Chooses the main sentence of the description. The lock is tested before the type, so a plan
 * whose redeem is LOCKED gets the locked text even if its type is Flexible.
 */
function descriptionOf({ redeem, type }: AvailableStakingPlan): TextKey {
  if (redeem === LOCKED) return 'staking:plan.description_locked';
  return type === StakingPlanTypeMobile.Flexible
    ? 'staking:plan.description_flexible'
    : 'staking:plan.description_fixed';
}

/** Card of a staking plan with its yield and its unstaking delay. */
export const StakingPlan = memo(function StakingPlan({ plan, onPress }: Props) {
  // Looks at the type alone, so a locked plan still gets the heading and icon of its type.
  const isFlexible = plan.type === StakingPlanTypeMobile.Flexible;
  const description = `${i18n.t(descriptionOf(plan))} ${i18n.t('staking:plan.generated')}`;
  // Kept apart from the description so that it can be nested in bold within the same paragraph.
  // The full stop is added here because the frequency ends the sentence.
  const frequency = `${StakingManager.getFrequency(plan.payoutFrequency)}.`;
  // JSX drops the line break between the description and the nested frequency, so a space between
  // them has to come from the translated text.
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <View style={styles.icon}>
          <Icons name={isFlexible ? 'curve' : 'alarm'} size={18} color={COLORS.PICTON_BLUE} />
        </View>
        <BaseText
          accessibilityRole="header"
          textKey={isFlexible ? 'staking:plan.flexible' : 'staking:plan.fixed'}
          style={TEXT.title}
        />
      </View>
      <BaseText style={styles.description}>
        {description}
        <BaseText style={styles.frequency}>{frequency}</BaseText>
      </BaseText>
      <View style={styles.facts}>
        <Fact capitalize label="staking:common.apy">
          <NumberText thousandSeparator={false} suffix="%" style={styles.fact}>
            {plan.apy}
          </NumberText>
        </Fact>
        <Fact label="staking:plan.unstake_delay">
          <BaseText textKey={phrase(plan.redeem)} style={styles.fact} />
        </Fact>
      </View>
      <BaseButton gradient text="common:confirm" onPress={() => onPress(plan)} />
    </View>
  );
});

/**
 * The description sets only a minimum height, so a text of more than four lines makes the card
 * grow and is not cut off.
 */
const styles = StyleSheet.create({
  card: {
    gap: scaleHeight(14),
    padding: scaleWidth(16),
    borderRadius: scaleHeight(16),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(12) },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(36),
    height: scaleHeight(36),
    borderRadius: scaleHeight(8),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  // Every description is as tall as the longest one, so that the cards of all plans line up.
  description: { ...TEXT.body, minHeight: 4 * TEXT.body.lineHeight },
  frequency: { ...TEXT.body, fontFamily: FONTS.BOLD },
  facts: { flexDirection: 'row' },
  fact: TEXT.row,
});
