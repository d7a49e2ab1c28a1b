import { StyleSheet } from 'react-native';
import { COLORS, FONTS } from '@/config/theme';
import { BaseText } from '../../text/base_text';

type Props = {
  /** With a blank at its end. */
  label: string;
  value: string;
};

/** A quiet label with its value in white. */
export const Labelled = ({ label, value }: Props) => (
  <BaseText style={styles.label}>
    {label}
    <BaseText style={styles.strong}>{value}</BaseText>
  </BaseText>
);

const styles = StyleSheet.create({
  label: { textAlign: 'right', color: COLORS.WILD_BLUE_YONDER },
  strong: { color: COLORS.WHITE, fontFamily: FONTS.SEMI },
});
