/*
 * Shows the form parts for personal data and offers buttons that open whole pages. The employment
 * tiles can be changed, while the dropdowns and the financial fields have fixed values and
 * handlers without effect. The pages open through the navigator around the section, so it has to
 * be rendered inside one.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { Dropdown } from '@/shared/people/personal_data/dropdown/dropdown';
import { useArrow } from '@/shared/people/personal_data/dropdown/use_arrow';
import { FinancialInformation } from '@/shared/people/personal_data/financial/financial_information';
import { TileRow } from '@/shared/people/personal_data/occupation/tile_row';
import { employmentType } from '@/shared/people/personal_data/pick_lists/tiles';
import { phrase } from '@/translations';

/**
 * Route names come from the shared configuration, so the buttons follow when a route is renamed
 * there.
 */
const { AUTH, SETTINGS } = SCREENS_CONFIG;
const doNothing = () => undefined;

/** Fields and pages for personal data. The pages are empty, because no user is signed in. */
export function PersonalDataSection() {
  // useNavigation throws when no navigator surrounds the component.
  const navigation = useNavigation();
  // Both dropdowns get this same rotation, so their arrows always share one angle. Nothing else is
  // taken from the hook, and pressing a dropdown does not turn them from here.
  const { rotation } = useArrow();
  // TileRow reads the choice from here and writes it back through onChoose. The initial value is
  // meant to match one of the tiles in employmentType; a value matching none would leave no tile
  // chosen.
  const [employment, setEmployment] = useState('EMPLOYED');
  return (
    <View>
      <View style={[styles.background, styles.dark]}>
        <TileRow
          title="additional_info:employment_type"
          tiles={employmentType}
          chosen={employment}
          onChoose={setEmployment}
        />
        <Dropdown
          label="verify_identity:job_title"
          value="Translator"
          rotation={rotation}
          onPress={doNothing}
        />
        <Dropdown
          label="verify_identity:type_of_business"
          value=""
          rotation={rotation}
          onPress={doNothing}
          onPressHeader={doNothing}
        />
      </View>
      <View style={styles.background}>
        <FinancialInformation
          isDark
          annualIncome="LESS_THAN_30K"
          netAssets=""
          netFinancialAssets=""
          setAnnualIncome={doNothing}
          setNetAssets={doNothing}
          setNetFinancialAssets={doNothing}
        />
        <BaseButton
          gradient
          text={phrase('Yearly review')}
          onPress={() => navigation.navigate(SETTINGS.ANNUAL_REVIEW)}
        />
        <BaseButton
          gradient
          text={phrase('Thanks for a verification')}
          onPress={() => navigation.navigate(AUTH.SUCCESS_IDENTITY)}
        />
        <BaseButton
          gradient
          text={phrase('Security alerts')}
          onPress={() => navigation.navigate(SETTINGS.SECURITY_ALERTS)}
        />
        <BaseButton
          gradient
          text={phrase('Display currency')}
          onPress={() => navigation.navigate(SETTINGS.DISPLAY_CURRENCY)}
        />
      </View>
    </View>
  );
}

/**
 * The first block applies dark after background in a style array, where later entries win, so it
 * only adds a colour and keeps the same spacing.
 */
const styles = StyleSheet.create({
  background: { gap: scaleHeight(20), paddingVertical: scaleHeight(20), paddingHorizontal: scaleWidth(20) },
  dark: { backgroundColor: COLORS.EBONY },
});
