/*
 * Draws a contact whose actions can be reached in two ways: through the buttons behind the row and
 * through the `actions` of the item itself. Both use the same callbacks, but the buttons close the
 * row first. `SwipeRow` controls the swiping and hands `close` and `press` to the parts drawn
 * here.
 */
import { StyleSheet } from 'react-native';
import type { CryptoAddress } from '@/api/records/address_book';
import type { SavedBankAccount } from '@/api/records/bank_accounts';
import { IconButton } from '@/components/buttons/icon_button';
import { ContactItem } from '@/components/list_items/contact_item/contact_item';
import { COLORS } from '@/config/theme';
import { scaleHeight } from '@/platform/scale';
import { SwipeRow } from './swipe_row';

type Props = {
  contact: CryptoAddress;
  bankAccounts?: SavedBankAccount[];
  isLast: boolean;
  /** Called when the user wants to send crypto to the contact. Undefined for bank accounts. */
  send?: () => void;
  toggleFavorite: () => void;
  /**
   * If undefined, both the pencil button and the matching entry in `actions` are left out.
   */
  edit?: () => void;
  remove: () => void;
};

/**
 * Row for a contact. Swiping right shows buttons for editing the contact and marking it as a favourite. Swiping left
 * shows a button for deleting it.
 */
export function ContactRow({ contact, bankAccounts, isLast, send, toggleFavorite, edit, remove }: Props) {
  // Names what a press will do, not the current state, so a favourite gets the label
  // `contacts:not_favourite`.
  const favoriteLabel = contact.favourite ? 'contacts:not_favourite' : 'contacts:favourite';
  // Builds a press handler that closes the row before it runs the action, so the row isn't left
  // open when the action leads elsewhere.
  const closing = (close: () => void, run: () => void) => () => {
    close();
    run();
  };
  // `send` goes to `SwipeRow`, and the item gets `press` in its place. For a contact without
  // `send`, the item receives no press handler at all.
  return (
    <SwipeRow
      onPress={send}
      left={(close) => (
        <>
          <IconButton
            label={favoriteLabel}
            name="star"
            size={18}
            box={CIRCLE}
            color={contact.favourite ? COLORS.YELLOW_SEA : COLORS.CADET_BLUE}
            onPress={closing(close, toggleFavorite)}
            style={styles.circle}
          />
          {edit ? (
            <IconButton
              label="common:edit"
              type="materialCommunity"
              name="pencil"
              size={18}
              box={CIRCLE}
              color={COLORS.PICTON_BLUE}
              onPress={closing(close, edit)}
              style={styles.circle}
            />
          ) : null}
        </>
      )}
      right={(close) => (
        <IconButton
          label="common:delete"
          type="feather"
          name="trash-2"
          size={18}
          box={CIRCLE}
          color={COLORS.HAITI}
          onPress={closing(close, remove)}
          style={[styles.circle, styles.delete]}
        />
      )}
    >
      {(press) => (
        <ContactItem
          {...contact}
          bankAccounts={bankAccounts}
          isLast={isLast}
          onPress={send && press}
          actions={[
            { label: favoriteLabel, run: toggleFavorite },
            ...(edit ? [{ label: 'common:edit', run: edit } as const] : []),
            { label: 'common:delete', run: remove },
          ]}
        />
      )}
    </SwipeRow>
  );
}

/**
 * Half of this, 19 before scaling, is the corner radius of the buttons. Must be declared above
 * `styles`, which reads it while the module loads; the component reads it only when rendering.
 */
const CIRCLE = 38;

const styles = StyleSheet.create({
  circle: { borderRadius: scaleHeight(CIRCLE / 2), backgroundColor: COLORS.CATSKILL_WHITE },
  delete: { backgroundColor: COLORS.MANDY },
});
