import { StyleSheet } from 'react-native';
import { CloseButton } from '@/components/overlays/close_button';
import { Sheet } from '@/components/overlays/sheet';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import type { AnyText } from '@/translations';
import { Picker } from './picker/picker';
import { type PickerItem, sortByLabel, withChosen } from './picker/picker_items';

type ChoiceProps = {
  pickerData: readonly PickerItem[];
  /**
   * Item that is selected when the sheet opens. The sheet offers this item even if `pickerData` no longer contains it.
   */
  chosen?: PickerItem;
  /**
   * Called with the value of the item that the user has picked, or with undefined if there are no items. This function
   * must also hide the sheet.
   */
  confirm: (value?: PickerItem['value']) => void;
};

type Props = ChoiceProps & {
  isVisible: boolean;
  hide: () => void;
  /** Title of the sheet for screen readers. */
  name?: AnyText;
};

/** Sheet from which the user picks one item of a list. The items are sorted by label. */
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

/**
 * Content of an `AdditionalInformationModal`. It is a separate component, so that its items are sorted only while the
 * sheet is visible, and not on every key press in the form behind the sheet.
 */
const Choice = ({ pickerData, chosen = NOTHING, ...picker }: ChoiceProps & { name: AnyText }) => (
  <Picker items={sortByLabel(withChosen(pickerData, chosen))} chosen={chosen.value} {...picker} />
);

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', marginRight: scaleWidth(20), marginBottom: scaleHeight(10) },
});
