/*
 * Builds a single scrolling page from a table of titled sections, each of which shows a group of
 * components. The page is the first screen of a stack, inside the same navigation container as
 * several settings and identity screens, so components in the gallery can open those by their
 * route names. AppLayers wraps everything, navigation included. To add a section, add a row to the
 * table; the page takes the title, the component and the margins from there.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, TEXT } from '@/config/theme';
import { AnnualReview } from '@/containers/settings/annual_review';
import { DisplayCurrency } from '@/containers/settings/display_currency';
import { PersonalInformation } from '@/containers/settings/personal_information/personal_information';
import { SecurityAlerts } from '@/containers/settings/security_alerts';
import { SuccessIdentity } from '@/containers/verify_identity/success_identity';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { AppLayers } from '@/shell/app_layers';
import { AmountsSection } from './sections/amounts';
import { ButtonsSection } from './sections/buttons';
import { ChartsSection } from './sections/charts';
import { ChoicesSection } from './sections/choices';
import { DarkListItemsSection } from './sections/dark_list_items';
import { InputsSection } from './sections/inputs';
import { ListItemsSection } from './sections/list_items';
import { NoticesSection } from './sections/notices';
import { PersonalDataSection } from './sections/personal_data';
import { RecurringSection } from './sections/recurring';
import { SheetsSection } from './sections/sheets';
import { TabsSection } from './sections/tabs';
import { UnopenedSection } from './sections/unopened';

/**
 * The screens are registered under the names from the shared configuration, so code that navigates
 * with these constants finds them here too.
 */
const { AUTH, SETTINGS } = SCREENS_CONFIG;

/** Sections of the gallery. Wide ones have no side margins, because their components are as wide as the screen. */
const SECTIONS: [title: string, Section: ComponentType, isWide?: boolean][] = [
  ['Buttons', ButtonsSection],
  ['Fields', InputsSection],
  ['Choices', ChoicesSection],
  ['Amounts', AmountsSection, true],
  ['Notices', NoticesSection],
  ['Tabs', TabsSection, true],
  ['Charts', ChartsSection, true],
  ['Rows', ListItemsSection, true],
  ['Recurring purchases', RecurringSection, true],
  ['Rows on dark screens', DarkListItemsSection, true],
  ['Personal data', PersonalDataSection, true],
  ['Sheets', SheetsSection],
  ['Not used by any screen yet', UnopenedSection, true],
];

/**
 * Created once, outside the component. A stack created during rendering would be a new component
 * type each time, and React would remount the screens and lose their state.
 */
const Stack = createStackNavigator();

/**
 * Shows all UI components in their different states. Open it with `?gallery` in a browser. Production builds don't
 * contain it.
 */
export const Gallery = () => (
  <AppLayers>
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
        <Stack.Screen name="Gallery" component={Sections} />
        <Stack.Screen name={SETTINGS.ANNUAL_REVIEW} component={AnnualReview} />
        <Stack.Screen name={SETTINGS.PERSONAL_INFORMATION} component={PersonalInformation} />
        <Stack.Screen name={AUTH.SUCCESS_IDENTITY} component={SuccessIdentity} />
        <Stack.Screen name={SETTINGS.SECURITY_ALERTS} component={SecurityAlerts} />
        <Stack.Screen name={SETTINGS.DISPLAY_CURRENCY} component={DisplayCurrency} />
      </Stack.Navigator>
    </NavigationContainer>
  </AppLayers>
);

/**
 * Titles double as React keys, so two sections mustn't share one. A row without the third value
 * counts as not wide and gets the inset; for a wide one the style expression gives false, which
 * React Native ignores. The sections are all mounted together, including those far below the
 * visible part, so an effect in any of them runs as soon as the page opens.
 */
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

/**
 * Headings have the same side margin as the inset, so they line up with it above wide sections
 * too. The margins come after the spread text style so that they win over any margins in it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.WHITE },
  content: { paddingBottom: scaleHeight(60) },
  inset: { marginHorizontal: scaleWidth(20) },
  title: {
    ...TEXT.title,
    marginTop: scaleHeight(40),
    marginBottom: scaleHeight(20),
    marginHorizontal: scaleWidth(20),
  },
});
