import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, phrase } from '@/translations';
import { BaseText } from '../text/base_text';
import { BaseRow } from './base_row/base_row';
import { RadioPoint } from './base_row/radio_point';

type Props = {
  _id: string;
  text: string;
  /** Answers to choose from. The text of an answer is a title, or a title and a subtitle separated by ": ". */
  options?: { _id: string; text: string }[];
  /** Position of the question on the screen, starting at 0. */
  index: number;
  /** Id of the selected answer. Empty until the user selects one. */
  activeOptionId: string;
  onPress: (questionId: string, optionId: string) => void;
};

/** Question with several answers, of which the user can select one. */
export const QuestionnaireItem = memo(function QuestionnaireItem(props: Props) {
  const { _id, text, options = [], index, activeOptionId, onPress } = props;
  const question = `${index + 1}. ${text}`;
  return (
    <View style={styles.question}>
      <BaseText style={styles.title}>{question}</BaseText>
      {options.map((option) => {
        const [title, subtitle = ''] = option.text.split(': ').map((part) => i18n.t(phrase(part)));
        return (
          <BaseRow
            key={option._id}
            isSelected={option._id === activeOptionId}
            onPress={() => onPress(_id, option._id)}
            title={title}
            subtitle={subtitle}
            titleStyle={styles.option}
            noteStyle={styles.subtitle}
            style={styles.card}
          >
            <RadioPoint isOn={option._id === activeOptionId} />
          </BaseRow>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  question: { marginBottom: scaleHeight(24) },
  title: {
    ...TEXT.row,
    fontFamily: FONTS.SEMI,
    marginBottom: scaleHeight(12),
  },
  card: {
    minHeight: scaleHeight(68),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  option: TEXT.body,
  subtitle: { color: INK.quiet },
});
