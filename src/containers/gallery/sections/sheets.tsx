/*
 * Offers a button for each sheet, dialog and overlay, so that they can be opened without going
 * through the real flows. There are two paths: some buttons call utilsStore, which holds the state
 * of app-wide sheets and messages, while others put a name into local state that the components
 * below compare with their own. As that state is a single string, at most one local sheet is open
 * at a time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { AdditionalInformationModal } from '@/components/modals/additional_information_modal';
import { BottomSheetBankChooser } from '@/components/modals/bottom_sheet_bank_chooser/bottom_sheet_bank_chooser';
import { FieldInfo } from '@/components/modals/field_info';
import { PopupModal } from '@/components/modals/popup_modal';
import { ToggleableAdditionalInformationModal } from '@/components/modals/toggleable_additional_information_modal';
import { InPlaceOverlay } from '@/components/overlays/in_place_overlay';
import { COLORS, TEXT } from '@/config/theme';
import { ErrorModal } from '@/containers/gallery/unopened/error_modal';
import { NoConnectionBanner } from '@/containers/gallery/unopened/no_connection_banner';
import { scaleHeight } from '@/platform/scale';
import type { ChooserItem } from '@/stores/chooser_data';
import { useStores } from '@/stores/context';
import { NotificationType } from '@/stores/notification';
import { phrase } from '@/translations';
import { BaseText } from '../library/components';

const PROVINCES = [
  { label: 'Ontario', value: 'ON' },
  { label: 'Alberta', value: 'AB' },
  { label: 'Quebec', value: 'QC' },
];

/**
 * Covers an active row, one with an icon and a disabled one. The handlers do nothing, so choosing
 * a row leaves the active mark where it is.
 */
const ROWS: ChooserItem[] = [
  { title: phrase('Every week'), active: true, onPress: () => undefined },
  {
    title: phrase('Every month'),
    active: false,
    iconName: 'edit',
    iconType: 'feather',
    onPress: () => undefined,
  },
  { title: phrase('Never'), active: false, disabled: true, onPress: () => undefined },
];

/** Each button opens one sheet, dialog or overlay. */
export function SheetsSection() {
  const { utilsStore } = useStores();
  // Name of the open local sheet; the empty string means none. Besides the names set by the
  // buttons there is "field", which the province field sets itself through setVisible.
  const [open, setOpen] = useState('');
  // Belongs to the province field alone. The separate picker closes on confirm without storing a
  // choice.
  const [province, setProvince] = useState('');
  const hide = () => setOpen('');

  // Shows something for two seconds. The timer hides it again without a second press, which
  // matters for a loader or blocker that may cover the buttons. The store's setters are passed in
  // detached from utilsStore, so they must work without relying on "this".
  const briefly = (show: (isShown: boolean) => void) => {
    show(true);
    setTimeout(() => show(false), 2000);
  };
  const release = { version: '2.4.1', notes: ['Orders open faster.', 'A wallet shows what is on hold.'] };
  // The flag sets both required and hasNewFeature, so the two update buttons differ in both.
  const openUpdate = (required: boolean) => {
    // The release data goes in before the modal is made visible, so that the modal does not open
    // with missing or earlier data.
    utilsStore.setReleaseData({ ...release, required, hasNewFeature: required });
    utilsStore.setInAppUpdateModalVisible(true);
  };
  // The callback is optional: the successful notification passes hide, the unsuccessful one passes
  // none.
  const notify = (type: NotificationType, callback?: () => void) =>
    utilsStore.setTopNotification({ type, messageKey: phrase('Order successfully placed'), callback });

  // Pairs a label with its action. The label is also the React key, so two buttons must not share
  // a name. For the local sheets, the string given to setOpen must equal the one compared in the
  // markup, or the press opens nothing.
  const buttons: [name: string, press: () => void][] = [
    ['Chooser', () => utilsStore.setChooserData({ data: ROWS, title: phrase('Repeat') })],
    ['Dark chooser', () => utilsStore.setChooserData({ data: ROWS, title: phrase('Repeat'), isDark: true })],
    [
      'Long chooser',
      () =>
        utilsStore.setChooserData({
          data: Array.from({ length: 14 }, (_, i) => ({
            // Fourteen rows titled 1 to 14, to show a list longer than the others. Index 3 is
            // active, which is the row titled 4.
            onPress: () => undefined,
            active: i === 3,
            title: phrase(`${i + 1}`),
          })),
        }),
    ],
    ['Product chooser', () => utilsStore.askForProduct()],
    ['Code sheet', () => utilsStore.get2FACode()],
    ['Update', () => openUpdate(false)],
    ['Required update', () => openUpdate(true)],
    ['Message', () => utilsStore.setTopMessageKey('default_errors:code_is_not_correct')],
    ['Notification', () => notify(NotificationType.successful, hide)],
    ['Bad notification', () => notify(NotificationType.unsuccessful)],
    ['Loader', () => briefly(utilsStore.setIsLoaderVisible)],
    ['Blocker', () => briefly(utilsStore.setIsAppBlocked)],
    ['Picker', () => setOpen('picker')],
    ['Popup', () => setOpen('popup')],
    ['Error', () => setOpen('error')],
    ['Field info', () => setOpen('info')],
    ['Bank chooser', () => setOpen('bank')],
    ['In place', () => setOpen('place')],
  ];

  return (
    <View>
      <View style={styles.buttons}>
        {buttons.map(([name, press]) => (
          <BaseButton
            key={name}
            onPress={press}
            text={phrase(name)}
            style={styles.button}
            textStyle={styles.text}
          />
        ))}
      </View>
      <View style={styles.field}>
        <ToggleableAdditionalInformationModal
          visible={open === 'field'}
          setVisible={(visible) => setOpen(visible ? 'field' : '')}
          value={province}
          setValue={setProvince}
          label={phrase('Province')}
          pickerData={PROVINCES}
          isIconVisible
        />
      </View>
      <View style={styles.area}>
        <NoConnectionBanner />
        <InPlaceOverlay isVisible={open === 'place'} hide={hide} name={phrase('In place')}>
          <View style={styles.card}>
            <BaseText textKey={phrase('A card over its own area')} />
          </View>
        </InPlaceOverlay>
      </View>
      <AdditionalInformationModal
        isVisible={open === 'picker'}
        hide={hide}
        confirm={hide}
        pickerData={PROVINCES}
      />
      <PopupModal
        isVisible={open === 'popup'}
        onHide={hide}
        onPress={hide}
        title="common:thank_you"
        textKey="common:successfully_sent"
      />
      <ErrorModal
        isVisible={open === 'error'}
        hide={hide}
        header="default_errors:error"
        text="default_errors:unexpected_error"
      />
      <FieldInfo isVisible={open === 'info'} onHide={hide} textKey="add_new_bank:institution_info" />
      <BottomSheetBankChooser isBankChooserVisible={open === 'bank'} closeBankChooser={hide} />
    </View>
  );
}

/**
 * The fixed height and hidden overflow of area clip whatever is drawn inside it, so the in-place
 * overlay and the banner cannot spill over the rest of the section.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { width: 'auto', height: 44, paddingHorizontal: 12, backgroundColor: COLORS.HAVELOCK_BLUE },
  text: TEXT.detail,
  field: { marginTop: scaleHeight(30) },
  area: { height: scaleHeight(260), marginTop: scaleHeight(20), overflow: 'hidden' },
  card: { padding: 30, margin: 20, borderRadius: 14, backgroundColor: COLORS.WHITE },
});
