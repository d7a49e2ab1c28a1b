/*
 * Lists the dialling codes in a tall sheet and hands the chosen entry to the caller. A press on a
 * row goes through `pick`, which updates the search field, reports the entry and then hides the
 * sheet. The text in the field is the only state kept here; whether the sheet is open is up to the
 * caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { COLORS, SIZES } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n } from '@/translations';
import { Icons } from '../../icons/icons';
import { BaseInput } from '../../inputs/base_input';
import { useFocusAfter } from '../../inputs/use_focus_after';
import { NumberCode } from '../../list_items/number_code';
import { CloseButton } from '../../overlays/close_button';
import { Sheet } from '../../overlays/sheet';
import { DIALLING_CODES, type DiallingCode } from './dialling_codes';

type Props = {
  isVisible: boolean;
  hide: () => void;
  onPressCode: (code: DiallingCode) => void;
};

/**
 * Passed to useFocusAfter together with the visibility, as the delay for focusing the search
 * field.
 */
const ENTER_MS = 350;

/**
 * Sheet from which the user chooses a country's dialling code. The search field only shows the latest choice and
 * doesn't filter the list yet.
 */
export function PhoneCountryModal({ isVisible, hide, onPressCode }: Props) {
  const field = useFocusAfter(ENTER_MS, isVisible);
  const [searchQuery, setSearchQuery] = useState('');

  // Gives the caller the whole entry, not just the code: for Albania the field shows "Albania" and
  // the caller gets that title with "+355". The caller needn't hide the sheet itself, as `hide` is
  // called right after `onPressCode`.
  const pick = (code: DiallingCode) => {
    setSearchQuery(code.title);
    onPressCode(code);
    hide();
  };

  // Rows are keyed by code because titles repeat: Anguilla has seven entries. Codes must therefore
  // be unique in the list. With "handled", a press on a row counts at once even while the keyboard
  // is open, instead of only closing the keyboard.
  return (
    <Sheet
      isVisible={isVisible}
      hide={hide}
      name="phone_number:country_title"
      hasClose
      height={SIZES.HEIGHT - scaleHeight(70)}
      style={styles.sheet}
    >
      <LinearGradient colors={[COLORS.WHITE, COLORS.WHITE, COLORS.CATSKILL_WHITE]} style={styles.band} />
      <View style={styles.search}>
        <Icons type="feather" name="search" size={18} color={COLORS.CADET_BLUE} />
        <BaseInput
          refProp={field}
          accessibilityLabel={i18n.t('spoken:search')}
          placeholder=""
          returnKeyType="done"
          value={searchQuery}
          wrapperStyle={styles.wrapper}
          style={styles.field}
        />
        <CloseButton onPress={hide} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.rows}
      >
        {DIALLING_CODES.map((row) => (
          <NumberCode key={row.code} {...row} onPress={() => pick(row)} />
        ))}
      </ScrollView>
    </Sheet>
  );
}

/**
 * The gradient band is positioned absolutely, so it takes no space, and its negative zIndex keeps
 * it behind the search row.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: COLORS.CATSKILL_WHITE, overflow: 'hidden' },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: scaleHeight(50), zIndex: -1 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(10),
    marginBottom: scaleHeight(10),
    paddingHorizontal: scaleWidth(20),
  },
  wrapper: { flex: 1, width: 'auto' },
  field: { height: scaleHeight(40), borderBottomWidth: 0 },
  rows: { paddingHorizontal: scaleWidth(20), paddingBottom: scaleHeight(400) },
});
