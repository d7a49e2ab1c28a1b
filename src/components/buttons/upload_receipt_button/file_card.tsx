import { View } from 'react-native';
import { COLORS } from '@/config/theme';
import type { AnyText } from '@/translations';
import { Icons } from '../../icons/icons';
import { BaseText } from '../../text/base_text';
import { IconButton } from '../icon_button';
import { formatFileSize } from './receipt';
import { receiptStyles as styles } from './receipt_styles';

type Props = { title: AnyText; size: number; onRemove: () => void };

export const FileCard = ({ title, size, onRemove }: Props) => (
  <View style={styles.card}>
    <View style={styles.fileBox}>
      <Icons type="materialCommunity" name="text-box-multiple-outline" size={16} color={COLORS.DOWNY} />
    </View>
    <View>
      <BaseText textKey={title} style={styles.fileTitle} />
      <BaseText style={styles.fileSize}>{formatFileSize(size)}</BaseText>
    </View>
    <IconButton label="common:delete" name="close" size={12} onPress={onRemove} style={styles.remove} />
  </View>
);
