/*
 * Draws a saved bank account as a row with a radio point, the user's description, the end of the
 * account number and the bank's logo. The caller owns the selection: `active` drives both the
 * radio point and the state that screen readers hear.
 */
import { memo } from 'react';
import { Image, StyleSheet } from 'react-native';
import { images } from '@/assets/images';
import { COLORS } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { CANADA_FINANCIAL_INSTITUTIONS } from '../modals/bottom_sheet_bank_chooser/financial_institutions';
import { BaseRow } from './base_row/base_row';
import { RadioPoint } from './base_row/radio_point';

type Props = {
  /** Description that the user gave the bank account. */
  description?: string;
  /**
   * Only the last four characters are shown, so "1234567" becomes "*4567".
   */
  accountNumber: string;
  /** Three-digit number of the financial institution. */
  bankCode?: string;
  /** True for the selected bank account. */
  active?: boolean;
  /**
   * If missing, `BaseRow` draws a plain view that can't be pressed and has no radio role.
   */
  onPress?: () => void;
};

/**
 * Compares the numbers as strings, so leading zeros count: "1" doesn't match "001". A missing or
 * unknown number gives the general icon.
 */
const logoOf = (bankCode?: string) =>
  CANADA_FINANCIAL_INSTITUTIONS.find((bank) => bank.institutionNumber === bankCode)?.image ??
  images.unified_icon;

/** Row of a saved bank account. */
export const BankItem = memo(function BankItem(props: Props) {
  // `active` defaults to false because `BaseRow` uses the radio role only if `isSelected` is
  // defined.
  const { description, accountNumber, bankCode, active = false, onPress } = props;
  return (
    <BaseRow
      activeOpacity={0.9}
      isSelected={active}
      onPress={onPress}
      icon={<RadioPoint isOn={active} dot={16} />}
      title={description}
      value={`*${accountNumber.slice(-4)}`}
      style={styles.row}
    >
      <Image source={logoOf(bankCode)} style={styles.logo} />
    </BaseRow>
  );
});

const styles = StyleSheet.create({
  row: {
    minHeight: scaleHeight(58),
    marginBottom: scaleHeight(8),
    paddingHorizontal: scaleWidth(15),
    paddingVertical: scaleHeight(8),
    borderRadius: scaleHeight(6),
    backgroundColor: COLORS.CATSKILL,
  },
  logo: { width: scaleHeight(24), height: scaleHeight(24), resizeMode: 'contain' },
});
