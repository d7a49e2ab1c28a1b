import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';

type Props = { abbreviation1: string; abbreviation2: string };

/** Column titles of the order book. The two price columns are in the middle. */
export const BookHeader = memo(function BookHeader({ abbreviation1, abbreviation2 }: Props) {
  const quantity = i18n.t('advanced_trading:book.qty', { field: abbreviation1 });
  const price = i18n.t('advanced_trading:book.price', { field: abbreviation2 });
  const title = (text: string, isRight?: boolean) => (
    <BaseText numberOfLines={1} style={[styles.title, isRight && styles.right]}>
      {text.toUpperCase()}
    </BaseText>
  );
  return (
    <View style={styles.line}>
      {title(quantity)}
      {title(price, true)}
      <View style={styles.gap} />
      {title(price)}
      {title(quantity, true)}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { flexDirection: 'row', marginVertical: scaleHeight(8), paddingHorizontal: scaleWidth(14) },
  title: { ...TEXT.caption, flex: 1, color: INK_ON_DARK.quiet },
  right: { textAlign: 'right' },
  gap: { width: scaleWidth(20) },
});
