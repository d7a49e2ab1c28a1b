/*
 * Shows the name of the current route in the middle of a white screen, so one component can serve
 * several routes and still tell which one was opened.
 */
import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { COLORS, TEXT } from '@/config/theme';

/** Stands in for every screen that isn't built yet. */
export function Unbuilt() {
  const { name } = useRoute();
  return (
    <View style={styles.screen}>
      <BaseText style={styles.name}>{name}</BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.WHITE },
  name: TEXT.title,
});
