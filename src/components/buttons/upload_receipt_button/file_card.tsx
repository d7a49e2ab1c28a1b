import { TouchableOpacity, View } from 'react-native';
import { COLORS, HIT_SLOP } from '@/config/theme';
import { type AnyText, i18n } from '@/translations';
import { Icons } from '../../icons/icons';
import { BaseText } from '../../text/base_text';
import { sizeText } from './receipt';
import { receiptStyles as styles } from './receipt_styles';

type Props = { title: AnyText; size: number; onRemove: () => void };

export const FileCard = ({ title, size, onRemove }: Props) => (
  <View style={styles.card}>
    <View style={styles.fileBox}>
      <Icons type="materialCommunity" name="text-box-multiple-outline" size={16} color={COLORS.DOWNY} />
    </View>
    <View>
      <BaseText textKey={title} style={styles.fileTitle} />
      <BaseText style={styles.fileSize}>{sizeText(size)}</BaseText>
    </View>
    <TouchableOpacity
      accessibilityLabel={i18n.t('common:delete')}
      accessibilityRole="button"
      activeOpacity={0.8}
      hitSlop={HIT_SLOP.MAX}
      onPress={onRemove}
      style={styles.remove}
    >
      <Icons name="close" color={COLORS.HAITI} />
    </TouchableOpacity>
  </View>
);
