/*
 * Wraps the caller's explanation in a persistent notice and adds a link to the learning materials
 * below it. `isFinal` decides what the single button does: it either closes the notice or leads
 * back to the answers. Visibility stays with the caller, and nothing is stored here.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { URLS } from '@/config/urls';
import { openUrl } from '@/platform/open_url';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';
import { Icons } from '../../icons/icons';
import { Notice } from '../../notice/notice';
import { BaseText } from '../../text/base_text';

export type ReviewProps = {
  isVisible: boolean;
  /** True if the user must wait several days before repeating the assessment. */
  isFinal: boolean;
  /**
   * Called only while `isFinal` is false, from the button for reviewing the answers.
   */
  onPress: () => void;
  /**
   * Passed to the notice in both cases, and also used by the button when `isFinal` is true.
   */
  onHide: () => void;
};

/**
 * `title` and `isVisible` reach the notice through the rest object. The props written after that
 * spread win over any of the same name, so a caller can't replace the button or the persistence.
 */
type Props = PropsWithChildren<ReviewProps & { title: TextKey }>;

/** Shown after a user has failed the trading or staking assessment. The children explain what the user can do next. */
export const AssessmentReview = ({ isFinal, onPress, onHide, children, ...notice }: Props) => (
  <Notice
    {...notice}
    isPersistent
    onHide={onHide}
    button={
      isFinal
        ? { text: 'common:close', onPress: onHide }
        : { text: 'verify_identity:questionnaire_review.review_answers', onPress }
    }
  >
    {children}
    <TouchableOpacity
      accessibilityRole="link"
      onPress={() => void openUrl(URLS.learningMaterials)}
      style={styles.materials}
    >
      <Icons type="fontAwesome" name="graduation-cap" size={22} color={COLORS.PICTON_BLUE} />
      <View style={styles.texts}>
        <BaseText textKey="verify_identity:questionnaire_review.learning_materials" style={styles.name} />
        <BaseText textKey="verify_identity:questionnaire_review.learning_info" style={styles.info} />
      </View>
    </TouchableOpacity>
  </Notice>
);

const styles = StyleSheet.create({
  materials: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    padding: scaleHeight(14),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  texts: { flex: 1, gap: 2 },
  name: { ...TEXT.label, fontFamily: FONTS.SEMI },
  info: { ...TEXT.detail, color: INK.quiet },
});
