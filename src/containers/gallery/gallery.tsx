import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppLayers } from '@/components/overlays/app_layers';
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

/** A wide one reaches from edge to edge, as its members do on their screens. */
const SECTIONS: [title: string, Section: ComponentType, isWide?: boolean][] = [
  ['Buttons', ButtonsSection],
  ['Fields', InputsSection],
  ['Choices', ChoicesSection],
  ['Notices', NoticesSection],
  ['Tabs', TabsSection, true],
  ['Charts', ChartsSection, true],
  ['Rows', ListItemsSection, true],
  ['Rows on dark screens', DarkListItemsSection, true],
  ['Sheets', SheetsSection],
];

const Stack = createStackNavigator();

/** Every member of the kit in its states, for one look: `?gallery` in a browser. Not in production builds. */
export const Gallery = () => (
  <AppLayers>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Stack.Screen name="Gallery" component={Sections} />
      </Stack.Navigator>
    </NavigationContainer>
  </AppLayers>
);

const Sections = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {SECTIONS.map(([title, Section, isWide]) => (
      <View key={title}>
        <BaseText style={styles.title}>{title}</BaseText>
        <View style={!isWide && styles.inset}>
          <Section />
        </View>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.WHITE },
  content: { paddingBottom: scaleHeight(60) },
  inset: { marginHorizontal: scaleWidth(20) },
  title: {
    marginTop: scaleHeight(40),
    marginBottom: scaleHeight(20),
    marginHorizontal: scaleWidth(20),
    fontFamily: FONTS.BOLD,
    fontSize: scaleFont(20),
    lineHeight: scaleFont(26),
  },
});
