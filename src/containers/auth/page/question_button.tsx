import { StyleSheet, TouchableOpacity } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { FONTS, INK, TEXT } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

type Props = { question: TextKey; answer: TextKey; onPress: () => unknown };

/**
 * Button with a question, such as "Already have an account?", and the name of an action. Screen readers announce only
 * the action.
 */
export const QuestionButton = ({ question, answer, onPress }: Props) => (
  <TouchableOpacity
    accessibilityLabel={i18n.t(answer)}
    accessibilityRole="button"
    activeOpacity={0.7}
    onPress={onPress}
    style={styles.row}
  >
    <BaseText textKey={question} style={styles.text} />
    <BaseText textKey={answer} style={[styles.text, styles.answer]} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    columnGap: scaleWidth(5),
  },
  text: { ...TEXT.body, color: INK.quiet },
  answer: { color: INK.link, fontFamily: FONTS.SEMI },
});
