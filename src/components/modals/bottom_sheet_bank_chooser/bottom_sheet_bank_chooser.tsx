/*
 * Lets the user search for a financial institution and hands the chosen one to the parent. Typing
 * changes `query`, which filters the list. Tapping a row, or the manual entry offered when nothing
 * matches, goes through `pick` to `closeBankChooser`. The parent then changes
 * `isBankChooserVisible`, and the effect restores the keyboard manager and clears the search.
 */
import { useEffect, useMemo, useState } from 'react';
import { Image, Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { images } from '@/assets/images';
import { EmptyNotice } from '@/components/empty_notice';
import { Icons } from '@/components/icons/icons';
import { SearchSheet } from '@/components/overlays/search_sheet';
import { BaseText } from '@/components/text/base_text';
import { COLORS, SIZES, TEXT } from '@/config/theme';
import { disableKeyboardManager, enableKeyboardManager } from '@/listeners/use_keyboard_manager';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { FinancialInstitution } from './financial_institutions';
import { searchInstitutions } from './search_institutions';

type Props = {
  isBankChooserVisible: boolean;
  /**
   * Called once with the chosen institution, or with undefined if the user chose none. This function must also hide the
   * sheet.
   */
  closeBankChooser: (institution?: FinancialInstitution) => void;
};

/**
 * Handed over when the user taps the button below an empty result. `pick` gets a copy each time,
 * so a receiver that edits its institution can't change this constant.
 */
const MANUAL_ENTRY: FinancialInstitution = { institutionNumber: '', institutionName: 'Other' };

export function BottomSheetBankChooser({ isBankChooserVisible, closeBankChooser }: Props) {
  const [query, setQuery] = useState('');
  // Filters again only when the text changes, not on every render of the parent.
  const institutions = useMemo(() => searchInstitutions(query), [query]);

  // Depends on visibility rather than on the buttons, so the cleanup follows however the sheet was
  // closed. It also runs on mount: a sheet that starts hidden enables the manager and sets a query
  // that is already empty.
  useEffect(() => {
    if (isBankChooserVisible) {
      disableKeyboardManager();
    } else {
      enableKeyboardManager();
      // Without this, the next opening would still show the old search and its shortened list.
      setQuery('');
    }
  }, [isBankChooserVisible]);

  const pick = (institution: FinancialInstitution) => {
    // Passes the institution on first; the keyboard may still be open from the search field, so it
    // is dismissed as well.
    closeBankChooser(institution);
    Keyboard.dismiss();
  };

  // `hide` is wrapped so that closing without a choice passes no argument, whatever the sheet
  // calls it with. `keyOf` relies on each institution having its own number. The footer appears
  // only at zero matches; a single match replaces it with null.
  return (
    <SearchSheet
      isVisible={isBankChooserVisible}
      hide={() => closeBankChooser()}
      height={SIZES.HEIGHT}
      title="add_new_bank:financial_institution"
      placeholder="add_new_bank:search"
      query={query}
      setQuery={setQuery}
      items={institutions}
      keyOf={({ institutionNumber }) => institutionNumber}
      renderItem={(institution) => (
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.8}
          onPress={() => pick(institution)}
          style={styles.row}
        >
          <Image source={institution.image ?? images.unified_icon} resizeMode="contain" style={styles.logo} />
          <BaseText style={styles.name}>{institution.institutionName}</BaseText>
        </TouchableOpacity>
      )}
      empty={<EmptyNotice textKey="markets:no_search_results_placeholder" style={styles.empty} />}
      footer={
        institutions.length ? null : (
          <TouchableOpacity
            accessibilityRole="button"
            activeOpacity={0.8}
            onPress={() => pick({ ...MANUAL_ENTRY })}
            style={styles.byHand}
          >
            <View style={styles.plus}>
              <Icons type="ant" name="plus" size={18} color={COLORS.PICTON_BLUE} />
            </View>
            <BaseText textKey="add_new_bank:empty_button" style={styles.byHandText} />
          </TouchableOpacity>
        )
      }
    />
  );
}

/**
 * `byHand` is positioned absolutely, so it floats above the foot of the page. Its width leaves a
 * scaled 20 on either side.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleHeight(56),
    padding: scaleHeight(12),
    marginBottom: scaleHeight(8),
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.CATSKILL,
  },
  logo: { width: scaleHeight(30), height: scaleHeight(30), marginRight: scaleWidth(12) },
  name: { ...TEXT.row, flex: 1 },
  empty: { marginTop: scaleHeight(140) },
  byHand: {
    position: 'absolute',
    bottom: SIZES.PAGE_FOOT,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    width: SIZES.WIDTH - scaleWidth(40),
    padding: scaleHeight(12),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  plus: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(36),
    height: scaleHeight(36),
    borderRadius: scaleHeight(18),
    marginRight: scaleWidth(12),
    backgroundColor: COLORS.PICTON_BLUE_01,
  },
  byHandText: { ...TEXT.row, flex: 1 },
});
