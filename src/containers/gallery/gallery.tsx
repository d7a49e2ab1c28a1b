import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LayerHost } from '@/components/overlays/layer_host';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS } from '@/config/theme';
import { scaleFont, scaleHeight, scaleWidth } from '@/platform/scale';
import { ButtonsSection } from './sections/buttons';
import { ChartsSection } from './sections/charts';
import { ChoicesSection } from './sections/choices';
import { DarkListItemsSection } from './sections/dark_list_items';
import { InputsSection } from './sections/inputs';
import { ListItemsSection } from './sections/list_items';
import { NoticesSection } from './sections/notices';
import { SheetsSection } from './sections/sheets';
import { TabsSection } from './sections/tabs';

const SECTIONS: [title: string, Section: ComponentType][] = [
  ['Buttons', ButtonsSection],
  ['Fields', InputsSection],
  ['Choices', ChoicesSection],
  ['Notices', NoticesSection],
  ['Tabs', TabsSection],
  ['Charts', ChartsSection],
  ['Rows', ListItemsSection],
  ['Rows on dark screens', DarkListItemsSection],
  ['Sheets', SheetsSection],
];

const Stack = createStackNavigator();

/** Every member of the kit in its states, for one look: `?gallery` in a browser. Not in production builds. */
export const Gallery = () => (
  <LayerHost>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Stack.Screen name="Gallery" component={Sections} />
      </Stack.Navigator>
    </NavigationContainer>
  </LayerHost>
);

const Sections = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {SECTIONS.map(([title, Section]) => (
      <View key={title}>
        <BaseText style={styles.title}>{title}</BaseText>
        <Section />
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.WHITE },
  content: { padding: scaleWidth(20), paddingBottom: scaleHeight(60) },
  title: {
    marginTop: scaleHeight(40),
    marginBottom: scaleHeight(20),
    fontFamily: FONTS.BOLD,
    fontSize: scaleFont(20),
    lineHeight: scaleFont(26),
  },
});
