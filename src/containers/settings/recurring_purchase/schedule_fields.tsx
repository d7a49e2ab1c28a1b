/*
 * Edits the schedule in the draft without keeping a copy: values come from `draft` and go back
 * through `change`. Period and weekday are chosen through `useChoice`, while the day of the month
 * and the time have sheets here, of which at most one is open. The other fields appear only after
 * a period has been chosen.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { RecurringPurchaseIntervalType as Type } from '@/api/enums/recurring_purchases';
import { SymbolSheet } from '@/components/modals/currency_choosing_modal/symbol_sheet';
import { DATE_FORMATS } from '@/config/date_formats';
import { scaleHeight } from '@/platform/scale';
import { Dropdown } from '@/shared/people/personal_data/dropdown/dropdown';
import { useArrow } from '@/shared/people/personal_data/dropdown/use_arrow';
import { useChoice } from '@/shared/people/personal_data/dropdown/use_choice';
import { i18n } from '@/translations';
import { PERIODS, WEEKDAYS } from '../recurring_subscription/schedule_text';
import { type RecurringDraft, roundToHalfHour } from './recurring_draft';
import { TimePicker } from './time_picker';

type Props = { draft: RecurringDraft; change: (part: Partial<RecurringDraft>) => void };

/**
 * The labels are translated once, when the module loads, so the translations must be ready by
 * then.
 */
const TYPES = Object.values(Type).map((value) => ({ value, label: i18n.t(PERIODS[value]) }));
/**
 * Weekdays count from 1, so weekday 5 is the entry at index 4. A 0 would count as not chosen in
 * `isComplete`.
 */
const DAYS_OF_WEEK = WEEKDAYS.map((name, index) => ({ value: String(index + 1), label: i18n.t(name) }));
const DAYS = Array.from({ length: 31 }, (_, index) => String(index + 1));

/**
 * Fields for the schedule of a recurring purchase. When the user chooses a weekly or monthly purchase, the list of days
 * opens automatically.
 */
export function ScheduleFields({ draft, change }: Props) {
  const { type, weekday, day, time } = draft;
  const period = useChoice();
  const week = useChoice();
  // The keys are also the names of the sheets, so `show` can open a sheet and turn its arrow with
  // the same value.
  const arrows = { day: useArrow(), time: useArrow() };
  const [open, setOpen] = useState<keyof typeof arrows>();
  // Turns minutes since midnight into a time today: 871 gives 14:31. `startOf` also clears seconds
  // and milliseconds, which matters for the exact comparison in the time picker's `confirm`.
  const moment = dayjs()
    .startOf('day')
    .set('hour', Math.floor(time / 60))
    .set('minute', time % 60);

  const show = (sheet: keyof typeof arrows) => {
    Keyboard.dismiss();
    setOpen(sheet);
    arrows[sheet].turn(true);
  };
  // Turns both arrows back, so it doesn't need to know which sheet was open.
  const hide = () => {
    setOpen(undefined);
    for (const { turn } of Object.values(arrows)) turn(false);
  };
  const chooseWeekday = () =>
    week.choose({
      title: 'recurring_purchase:day_of_week',
      items: DAYS_OF_WEEK,
      active: String(weekday),
      onChoose: (value) => change({ weekday: Number(value) }),
    });
  const choosePeriod = () =>
    period.choose({
      title: 'recurring_purchase:period',
      items: TYPES,
      active: type ?? '',
      onChoose: (value) => {
        // Changes only the type. A weekday or day chosen earlier stays in the draft and is shown
        // again if the user returns to that type.
        change({ type: value });
        if (value === Type.Weekly) chooseWeekday();
        if (value === Type.Monthly) show('day');
      },
    });

  return (
    <View style={styles.fields}>
      <Dropdown
        isDark
        label="recurring_purchase:period"
        value={type ? i18n.t(PERIODS[type]) : ''}
        rotation={period.rotation}
        onPress={choosePeriod}
      />
      {type === Type.Weekly ? (
        <Dropdown
          isDark
          label="recurring_purchase:day_of_week"
          value={i18n.t(WEEKDAYS[(weekday ?? 0) - 1] ?? '')}
          rotation={week.rotation}
          onPress={chooseWeekday}
        />
      ) : null}
      {type === Type.Monthly ? (
        <Dropdown
          isDark
          label="recurring_purchase:day_of_month"
          value={day ? String(day) : ''}
          rotation={arrows.day.rotation}
          onPress={() => show('day')}
        />
      ) : null}
      {type ? (
        <Dropdown
          isDark
          label="recurring_purchase:time"
          value={moment.format(DATE_FORMATS.TIME_PICKER)}
          rotation={arrows.time.rotation}
          onPress={() => show('time')}
        />
      ) : null}
      <SymbolSheet
        isVisible={open === 'day'}
        hide={hide}
        title="recurring_purchase:day_of_month"
        symbols={DAYS}
        defaultActive={String(day ?? 1)}
        confirm={(value) => {
          // The sheet starts at day 1 if none is chosen, but the draft gets a day only here. Until
          // then, a monthly purchase stays incomplete.
          change({ day: Number(value) });
          hide();
        }}
      />
      <TimePicker
        isVisible={open === 'time'}
        hide={hide}
        value={moment.toDate()}
        confirm={(date) => {
          // Keep a stored time that the user hasn't changed, even if it isn't a full or half hour.
          if (!moment.isSame(date)) change({ time: roundToHalfHour(date) });
          // Needed even if the time is unchanged, because the picker leaves hiding to `confirm`.
          hide();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ fields: { gap: scaleHeight(20) } });
