import { StyleSheet } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { Picker } from '../picker/picker';
import { type PickerItem, sortByLabel, withChosen } from '../picker/picker_items';

type ChoiceProps = {
  pickerData: readonly PickerItem[];
  /** What the field holds. The sheet opens there, also when the list doesn't offer it any more. */
  chosen?: PickerItem;
  /** Gets the chosen value, or nothing from an empty list. The caller hides the sheet. */
  confirm: (value?: PickerItem['value']) => void;
};

type Props = ChoiceProps & {
  isVisible: boolean;
  hide: () => void;
  /** What a screen reader calls the sheet. */
  name?: AnyText;
};

/** One of a list, in the order of its labels. */
export const AdditionalInformationModal = ({
  isVisible,
  hide,
  name = 'common:confirm',
  ...choice
}: Props) => (
  <Sheet isVisible={isVisible} hide={hide} name={name} hasClose canSwipe={false}>
    <CloseButton onPress={hide} style={styles.close} />
    <Choice name={name} {...choice} />
  </Sheet>
);

const NOTHING: PickerItem = { label: '', value: '' };

/** Sorts the list only while it is shown: the form behind it is drawn with every key. */
const Choice = ({ pickerData, chosen = NOTHING, ...picker }: ChoiceProps & { name: AnyText }) => (
  <Picker items={sortByLabel(withChosen(pickerData, chosen))} chosen={chosen.value} {...picker} />
);

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginRight: scaleWidth(20), marginBottom: scaleHeight(10) },
});
