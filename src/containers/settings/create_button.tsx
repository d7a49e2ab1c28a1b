import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { SIZES } from '@/config/theme';
import { scaleWidth } from '@/platform/scale';
import type { TextKey } from '@/translations';

/** Button that floats above the end of a list. The list must leave space below its last row. */
export const CreateButton = (props: { text: TextKey; onPress: () => void }) => (
  <View pointerEvents="box-none" style={styles.place}>
    <BaseButton gradient {...props} />
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: SIZES.PAGE_FOOT,
    left: scaleWidth(20),
    right: scaleWidth(20),
  },
});
