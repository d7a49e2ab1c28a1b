/*
 * Draws the top of the policies page in one of two layouts. A single policy gets a plain title
 * with a back button, while several get a card with a progress bar and the current position. It
 * keeps no state: the position is worked out on each render from the list and the policy shown.
 */
import { StyleSheet, View } from 'react-native';
import type { PolicyType } from '@/api/enums/user';
import { BackButton } from '@/components/buttons/back_button';
import { ProgressBar } from '@/components/progress_bar';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, INK, SIZES, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase } from '@/translations';
import { getPolicyTitle } from './get_policy_title';

type Props = {
  /**
   * The order matters, because it gives the position shown to the user.
   */
  policyTypes: readonly PolicyType[];
  /** Policy that is currently shown. */
  disclaimer: PolicyType;
  /**
   * True if a policy can't be loaded. The header then shows a back button, so that the user can leave the page. If
   * there is only one policy, the header always shows this button.
   */
  canLeave: boolean;
};

export function Header({ policyTypes, disclaimer, canLeave }: Props) {
  // `textKey` normally takes a translation key, so the plain title goes through `phrase` first.
  const title = phrase(getPolicyTitle(disclaimer));
  // Counts from 1: the second of three policies gives 2. A policy that isn't in the list would
  // give 0.
  const position = policyTypes.indexOf(disclaimer) + 1;
  const count = policyTypes.length;
  if (count === 1) {
    return (
      <View style={styles.header}>
        <BaseText accessibilityRole="header" textKey={title} style={styles.title} />
        <BackButton />
      </View>
    );
  }
  // With the back button present, the card's left margin grows from 20 to 54 units before scaling,
  // to make room for the arrow.
  return (
    <View style={styles.header}>
      <View style={[styles.card, canLeave && styles.besideArrow]}>
        <ProgressBar progress={position} val={count} white />
        <View style={styles.texts}>
          <BaseText style={styles.position}>{i18n.t('privacy:position', { position, count })}</BaseText>
          <BaseText accessibilityRole="header" textKey={title} style={styles.name} />
        </View>
      </View>
      {canLeave ? <BackButton style={styles.arrow} /> : null}
    </View>
  );
}

/**
 * `besideArrow` overrides the left side of the card's horizontal margin.
 */
const styles = StyleSheet.create({
  header: { paddingTop: SIZES.HEADER_TOP, paddingBottom: scaleHeight(14) },
  title: {
    ...TEXT.title,
    marginTop: -3,
    marginHorizontal: scaleWidth(50),
    textAlign: 'center',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: scaleWidth(20),
    padding: scaleHeight(12),
    borderRadius: scaleHeight(14),
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
  besideArrow: { marginLeft: scaleWidth(54) },
  arrow: { top: SIZES.HEADER_TOP + scaleHeight(27) },
  texts: { flex: 1, marginLeft: scaleWidth(14), gap: scaleHeight(3) },
  position: { color: INK.quiet, fontFamily: FONTS.MEDIUM },
  name: TEXT.title,
});
