/*
 * Lists the user's trusted contacts and lets the user add, edit and delete them. Pressing a card
 * puts two actions into the shared store's chooser. Editing opens the form, which gets a callback
 * for reloading the list. Deleting first sets `leaving`, which is passed to the confirmation
 * modal, and `cancelPress` then sends the request and takes the card out of the local list without
 * reading it again.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TrustedContact as Contact } from '@/api/records/trusted_contacts';
import { BaseButton } from '@/components/buttons/base_button';
import { RemoveTrustedModal } from '@/components/modals/remove_trusted_modal/remove_trusted_modal';
import { ReadingNotice } from '@/components/reading_notice/reading_notice';
import { useLater } from '@/components/tabs/use_later';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { COLORS, INK, SIZES } from '@/config/theme';
import { useLatest } from '@/listeners/use_latest';
import { useReading } from '@/listeners/use_reading';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { failureText } from '@/services/failure_text';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { ContactCard } from './contact_card';
import { TrustedExplanation } from './trusted_explanation';

const { trustedContactsApi } = RestApiService;

/**
 * Gives an empty list if the response or its data is missing; a rejected request is passed on to
 * `useReading`. It's defined outside the component, so the hook gets the same function on each
 * render.
 */
const readContacts = async () => (await trustedContactsApi.getUserTrustedContacts())?.data ?? [];

/** The card is seen to go once the loader has left. */
const REMOVAL_DELAY = 500;

/** Whom the exchange may ask about the customer. */
export const TrustedContact = observer(function TrustedContact() {
  const { utilsStore } = useStores();
  const navigation = useAppNavigation();
  const later = useLater();
  const { data: contacts = [], setData, ...reading } = useReading(readContacts);
  const [leaving, setLeaving] = useState<Contact>();

  // Called without a contact to add a new one.
  const open = (contact?: Contact) =>
    navigation.navigate('AddTrustedContact', { contact, next: () => void reading.reload() });

  // The tests pick the deletion as the last entry, so keep it at the end.
  const showActions = (contact: Contact) =>
    utilsStore.setChooserData({
      hideCloseButton: true,
      data: [
        {
          title: 'common:edit',
          iconType: 'material',
          iconName: 'edit',
          withoutArrow: true,
          onPress: () => open(contact),
        },
        {
          title: 'common:delete',
          iconType: 'ant',
          iconName: 'delete',
          withoutArrow: true,
          color: COLORS.FROLY,
          titleColor: INK.fall,
          backgroundColor: COLORS.FROLY_01,
          // Sends nothing yet. The contact is only marked here, and the request waits for
          // `cancelPress`.
          onPress: () => setLeaving(contact),
        },
      ],
    });

  // Runs after a delay, when the list may have changed. If A is deleted from [A, B] and a reload
  // brings in C meanwhile, filtering the list from the time of the press would lose C.
  const remove = useLatest((id: string) => {
    // Has to come before `setData`, because a layout animation applies to the next layout change.
    animateLayout();
    setData(contacts.filter(({ _id }) => _id !== id));
  });

  // Carries out the deletion, despite its name. Without a marked contact it does nothing.
  const cancelPress = async () => {
    if (!leaving) return;
    // Clears the mark before the request, so a press after the next render can't send a second
    // one. `leaving` still holds the contact inside this call.
    setLeaving(undefined);
    utilsStore.setIsLoaderVisible(true);
    try {
      await trustedContactsApi.deleteUserTrustedContact(leaving._id);
      // Only schedules the removal, so `finally` hides the loader without waiting for it.
      later(() => remove(leaving._id), REMOVAL_DELAY);
    } catch (failure) {
      alert('', i18n.t(failureText(failure, 'personal_information:error')));
    } finally {
      // Also runs after a failure; otherwise the loader would stay on the screen.
      utilsStore.setIsLoaderVisible(false);
    }
  };

  // The notice appears for a problem even if contacts are listed, but for loading only while the
  // list is empty. A reload after an edit therefore leaves the cards in place.
  return (
    <View style={styles.page}>
      <BaseWrapper
        backButton
        title="verify_identity:trusted.add_title"
        gradientColors={[COLORS.WHITE, COLORS.CATSKILL_WHITE]}
        contentContainerStyle={styles.content}
      >
        {reading.problem || (reading.isLoading && !contacts.length) ? (
          <ReadingNotice {...reading} style={styles.notice} />
        ) : null}
        {contacts.map((contact) => (
          <ContactCard key={contact._id} contact={contact} onPress={() => showActions(contact)} />
        ))}
        <TrustedExplanation />
      </BaseWrapper>
      <View style={styles.footer}>
        <BaseButton gradient text="verify_identity:trusted.add" onPress={() => open()} />
      </View>
      <RemoveTrustedModal contact={leaving} close={() => setLeaving(undefined)} cancelPress={cancelPress} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: scaleHeight(16), paddingVertical: scaleHeight(20) },
  notice: { flexGrow: 0 },
  footer: {
    paddingTop: scaleHeight(8),
    paddingHorizontal: scaleWidth(20),
    paddingBottom: SIZES.PAGE_FOOT,
    backgroundColor: COLORS.CATSKILL_WHITE,
  },
});
