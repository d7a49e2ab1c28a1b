import { Picker } from '@react-native-picker/picker';
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { BaseText } from '@/components/text/base_text';
import { COLORS, FONTS, SIZES, TEXT } from '@/config/theme';
import { platformOS } from '@/platform/os';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { confirmedValue, type PickerItem, sortByLabel } from './picker_items';

type Props = {
  isVisible: boolean;
  hide: () => void;
  pickerData: readonly PickerItem[];
  /** Gets the chosen value, or nothing from an empty list. The caller hides the sheet. */
  confirm: (value?: PickerItem['value']) => void;
  /** What a screen reader calls the sheet. */
  name?: AnyText;
};

/** One of a short list: a wheel on iPhones, a list on Android. */
export function AdditionalInformationModal({
  isVisible,
  hide,
  pickerData,
  confirm,
  name = 'common:confirm',
}: Props) {
  const [active, setActive] = useState<PickerItem['value']>('');
  const items = useMemo(() => sortByLabel(pickerData), [pickerData]);

  const pick = (value: PickerItem['value']) => {
    setActive(value);
    confirm(value);
  };

  return (
    <Sheet isVisible={isVisible} hide={hide} name={name} hasClose canSwipe={false}>
      <CloseButton onPress={hide} style={styles.close} />
      {platformOS.isIOS ? (
        <>
          <Picker
            selectedValue={confirmedValue(items, active)}
            onValueChange={(_, index) => setActive(items[index]?.value ?? '')}
            style={styles.wheel}
          >
            {items.map(({ label, value }) => (
              <Picker.Item key={value} label={label} value={value} />
            ))}
          </Picker>
          <BaseButton
            gradient
            text="advanced_trading:confirm"
            onPress={() => confirm(confirmedValue(items, active))}
            style={styles.confirm}
          />
        </>
      ) : (
        <ScrollView style={styles.list}>
          {items.map(({ label, value }) => (
            <TouchableOpacity
              key={value}
              accessibilityRole="radio"
              aria-checked={value === active}
              onPress={() => pick(value)}
              style={styles.row}
            >
              <View style={[styles.ring, value === active && styles.activeRing]}>
                {value === active ? <View style={styles.dot} /> : null}
              </View>
              <BaseText style={styles.label}>{label}</BaseText>
            </TouchableOpacity>
          ))}
        </ScrollView>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginRight: scaleWidth(20) },
  wheel: { minHeight: 44, marginTop: scaleHeight(10), marginHorizontal: scaleWidth(20) },
  confirm: {
    alignSelf: 'center',
    width: '90%',
    marginTop: scaleHeight(20),
    marginBottom: SIZES.SHEET_FOOT,
  },
  list: { height: scaleHeight(300), flexGrow: 0, marginTop: scaleHeight(10) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.max(44, scaleHeight(48)),
    paddingHorizontal: scaleWidth(20),
  },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleHeight(20),
    height: scaleHeight(20),
    borderRadius: scaleHeight(10),
    borderWidth: 2,
    borderColor: COLORS.CADET_BLUE,
    marginRight: scaleWidth(12),
  },
  activeRing: { borderColor: COLORS.PICTON_BLUE },
  dot: {
    width: scaleHeight(10),
    height: scaleHeight(10),
    borderRadius: scaleHeight(5),
    backgroundColor: COLORS.PICTON_BLUE,
  },
  label: { ...TEXT.row, fontFamily: FONTS.REGULAR, flex: 1 },
});
