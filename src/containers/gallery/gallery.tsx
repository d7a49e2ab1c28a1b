import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { AppLayers } from '@/components/overlays/app_layers';
import { BaseText } from '@/components/text/base_text';
import { COLORS, TEXT } from '@/config/theme';
import { AdvancedOrder } from '@/containers/markets/advanced_order/advanced_order';
import { SetOrder } from '@/containers/markets/set_order/set_order';
import { AnnualReview } from '@/containers/settings/annual_review/annual_review';
import { PersonalInformation } from '@/containers/settings/personal_information/personal_information';
import { SuccessIdentity } from '@/containers/verify_identity/success_identity/success_identity';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { phrase } from '@/translations';
import { OrderScreens } from './order_screens';
import { AmountsSection } from './sections/amounts';
import { ButtonsSection } from './sections/buttons';
import { ChartsSection } from './sections/charts';
import { ChoicesSection } from './sections/choices';
import { DarkListItemsSection } from './sections/dark_list_items';
import { InputsSection } from './sections/inputs';
import { ListItemsSection } from './sections/list_items';
import { NoticesSection } from './sections/notices';
import { PersonalDataSection } from './sections/personal_data';
import { SheetsSection } from './sections/sheets';
import { TabsSection } from './sections/tabs';

/** A wide one reaches from edge to edge, as its members do on their screens. */
const SECTIONS: [title: string, Section: ComponentType, isWide?: boolean][] = [
  ['Buttons', ButtonsSection],
  ['Fields', InputsSection],
  ['Choices', ChoicesSection],
  ['Amounts', AmountsSection, true],
  ['Notices', NoticesSection],
  ['Tabs', TabsSection, true],
  ['Charts', ChartsSection, true],
  ['Rows', ListItemsSection, true],
  ['Rows on dark screens', DarkListItemsSection, true],
  ['Personal data', PersonalDataSection, true],
  ['Sheets', SheetsSection],
];

const Stack = createStackNavigator();

/** Every member of the kit in its states, for one look: `?gallery` in a browser. Not in production builds. */
export const Gallery = () => (
  <AppLayers>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Stack.Screen name="Gallery" component={Sections} />
        <Stack.Screen name="OrderScreens" component={OrderScreens} />
        <Stack.Screen name="SetOrder" component={SetOrder} />
        <Stack.Screen name="AnnualReview" component={AnnualReview} />
        <Stack.Screen name="PersonalInformation" component={PersonalInformation} />
        <Stack.Screen name="SuccessIdentity" component={SuccessIdentity} />
        <Stack.Screen name="AdvancedOrder" component={AdvancedOrder} options={{ presentation: 'modal' }} />
      </Stack.Navigator>
    </NavigationContainer>
  </AppLayers>
);

const Sections = ({ navigation }: { navigation: { replace: (name: string) => void } }) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    <BaseButton
      text={phrase('Order screens')}
      textStyle={styles.link}
      onPress={() => navigation.replace('OrderScreens')}
    />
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
  link: { color: COLORS.LINK },
  inset: { marginHorizontal: scaleWidth(20) },
  title: {
    ...TEXT.title,
    marginTop: scaleHeight(40),
    marginBottom: scaleHeight(20),
    marginHorizontal: scaleWidth(20),
  },
});
