/*
 * Shows a date picker for the date of birth and passes the chosen day to the parent as text. The
 * answer lives in the parent: `dob` comes in, `pick` sends a new one through `change`, and only
 * the open state of the dialog is kept here. The same picker element serves both layouts: iOS
 * shows it in the page, other platforms mount it when the user presses the date.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/components/text/base_text';
import { Question } from '@/components/text/question';
import { DATE_FORMATS } from '@/config/date_formats';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { DateField } from '@/platform/date_field';
import { platformOS } from '@/platform/os';
import { scaleHeight } from '@/platform/scale';
import { i18n } from '@/translations';
import { stepStyles } from '../page/step_styles';

type Props = {
  /** Date of birth as "YYYY-MM-DD", or an empty string. */
  dob: string;
  /** Latest date of birth that the user can choose. The field shows this date until the user has chosen one. */
  latest: Date;
  /**
   * Called only when the user picks a date. If the user accepts the date on display without
   * picking it, `dob` stays empty.
   */
  change: (answers: { dob: string }) => void;
};

export function DateStep({ dob, latest, change }: Props) {
  const [isDialogOpen, setIsDialogOpen] = useState(false);
  // dayjs reads a date without a time as local midnight, so "1990-05-17" is shown as the 17th in
  // each time zone. `new Date("1990-05-17")` would mean midnight UTC, which is still the 16th in
  // Toronto.
  const shown = dob ? dayjs(dob).toDate() : latest;
  const pick = (date: Date) => {
    // Unmounts the picker where it is a dialog. On iOS the flag is already false, so this changes
    // nothing.
    setIsDialogOpen(false);
    // Formats the local calendar day. Going through UTC could move a late evening to the next day.
    change({ dob: dayjs(date).format(DATE_FORMATS.SERVER_DATE_FORMAT) });
  };
  const field = (
    <DateField
      mode="date"
      value={shown}
      max={latest}
      textColor={COLORS.WHITE}
      label={i18n.t('verify_identity:date_of_birth')}
      onChange={pick}
      onDismiss={() => setIsDialogOpen(false)}
    />
  );
  // The accessibility label takes the place of the button's inner text for screen readers, so the
  // date is also given as the accessibility value.
  return (
    <View>
      <Question textKey="verify_identity:birth_date_header" style={stepStyles.title} />
      <BaseText textKey="verify_identity:birth_date" style={styles.label} />
      {platformOS.isIOS ? (
        field
      ) : (
        <>
          <TouchableOpacity
            accessibilityLabel={i18n.t('verify_identity:date_of_birth')}
            accessibilityRole="button"
            accessibilityValue={{ text: shown.toLocaleDateString() }}
            onPress={() => setIsDialogOpen(true)}
            style={styles.date}
          >
            <BaseText style={styles.text}>{shown.toLocaleDateString()}</BaseText>
          </TouchableOpacity>
          {isDialogOpen ? field : null}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { ...TEXT.caption, marginBottom: scaleHeight(8), color: INK_ON_DARK.quiet },
  date: { justifyContent: 'center', minHeight: 44, borderBottomWidth: 2, borderColor: COLORS.CADET_BLUE_03 },
  text: { ...TEXT.title, color: COLORS.WHITE },
});
