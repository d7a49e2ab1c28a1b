/*
 * Lets the user cancel a contact's pending whitelisting. A press on the link opens a confirmation
 * alert, and its confirm button starts `revoke`, which calls `hide`, sends the request and looks
 * for the result in the address book. One session check, created at the first press, is passed
 * through the whole path, so no message from this box appears in a session that began later.
 */
import { StyleSheet, View } from 'react-native';
import { alertFailure } from '@/actions/alert_failure';
import { createSessionCheck } from '@/actions/create_session_check';
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { CryptoAddressWhitelistingStatus } from '@/api/enums/funding';
import type { CryptoAddress } from '@/api/records/address_book';
import { LinkButton } from '@/components/buttons/link_button';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK, TEXT } from '@/config/theme';
import { alert } from '@/platform/alert';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { fetchAddressBook } from '@/services/address_book';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';

type Props = { contact: CryptoAddress; hide: () => void; onRevoked: () => void };

/**
 * Box for a contact whose whitelisting is pending, because the user must first send a withdrawal to the address.
 * Explains this requirement, and offers to cancel the pending whitelisting.
 */
export function RevokeBox({ contact, hide, onRevoked }: Props) {
  const appStore = useStores();
  // Must stay below `useStores`, because React requires a component to call the same hooks in
  // every render, including those that show nothing.
  if (contact.whitelistedStatus !== CryptoAddressWhitelistingStatus.AwaitingFirstWithdrawal) return null;

  const revoke = async (isSameSession: () => boolean) => {
    if (!isSameSession()) return; // The session ended while the app was asking whether to cancel the whitelisting.
    hide();
    try {
      await sendAndVerify(appStore, {
        send: () => RestApiService.cryptoAddressesApi.cryptoAddressesUnwhitelist(contact._id),
        fetch: fetchAddressBook,
        // The cancellation is confirmed only by an entry with the same id that is now marked as
        // not whitelisted. A contact that is absent from the book doesn't count as confirmation.
        find: (book) =>
          book.some(
            ({ _id, whitelistedStatus }) =>
              _id === contact._id && whitelistedStatus === CryptoAddressWhitelistingStatus.NonWhitelisted,
          ),
      });
      if (isSameSession()) alert(i18n.t('contacts:add_new_contact.revoked'));
    } catch (failure) {
      if (isSameSession()) alertFailure(failure);
    }
    // Runs after a failure too, so `onRevoked` must not assume that the whitelisting has been
    // cancelled.
    onRevoked();
  };
  const confirmRevocation = () => {
    // Created before the alert opens, because the user may take a long time to answer. If `revoke`
    // created it, a session that began in the meantime would count as the same one.
    const isSameSession = createSessionCheck(appStore);
    alert(i18n.t('common:confirm'), i18n.t('contacts:add_new_contact.revoke_confirm'), [
      { text: i18n.t('common:cancel'), style: 'cancel' },
      { text: i18n.t('common:confirm'), onPress: () => revoke(isSameSession) },
    ]);
  };
  return (
    <View style={styles.box}>
      <BaseText textKey="contacts:add_new_contact.revoking_desc" style={styles.text} />
      <LinkButton text="contacts:add_new_contact.revoke" onPress={confirmRevocation} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: scaleHeight(8),
    padding: scaleWidth(16),
    borderRadius: scaleHeight(12),
    backgroundColor: COLORS.CATSKILL,
  },
  text: { ...TEXT.detail, color: INK.quiet },
});
