/*
 * Shows the address book as a searchable list, with a sheet for adding or editing a contact.
 * `useAddressBook` supplies the sorted book, the changes to it and the loading state. The search
 * text narrows the list on each render. Row actions and the add button pass through `guarded`, so
 * none of them runs without two-factor codes. Choosing a wallet leads to the send page, or to the
 * sheet if its network is missing. The sheet reloads the book through `onCreated` and can start
 * sending through the same `navigateToSending`.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { askForTwoFactor } from '@/actions/gates/ask_for_two_factor';
import type { CryptoAddress } from '@/api/records/address_book';
import { BaseButton } from '@/components/buttons/base_button';
import { EmptyNotice } from '@/components/empty_notice';
import { Icons } from '@/components/icons/icons';
import { LoadingNotice } from '@/components/loading_notice';
import { FloatingSearch } from '@/components/search_bar/floating_search';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { COLORS, HIT_SLOP, headerBeside } from '@/config/theme';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { i18n } from '@/translations';
import { AddContactModal } from '../add_contact_modal/add_contact_modal';
import type { Destination } from '../add_contact_modal/contact_form';
import { filterContacts, getSendParams, isWallet } from './address_book';
import { ContactRow } from './contact_row';
import { useAddressBook } from './use_address_book';

/** State of the contact sheet. `number` increases each time the sheet opens, which resets its form. */
type Opened = { number: number; isVisible: boolean; contact?: CryptoAddress };

/** Lists the crypto addresses and bank accounts in the user's address book. */
export const Contacts = observer(() => {
  const { authStore, userStore } = useStores();
  const navigation = useAppNavigation();
  // `book` is undefined until it has loaded for the first time, which decides between the list and
  // the notice below. The rest, including `problem` and `reload`, is handed to the notice as a
  // whole.
  const { book, bankAccounts, toggleFavorite, removeContact, ...loadState } = useAddressBook();
  const [search, setSearch] = useState('');
  const [sheet, setSheet] = useState<Opened>({ number: 0, isVisible: false });
  // Written by the scroll handler and read by the search field. As a shared value it changes
  // without rendering the page again.
  const offset = useSharedValue(0);
  const follow = useAnimatedScrollHandler(({ contentOffset }) => {
    offset.set(contentOffset.y);
  });

  /**
   * Returns a function that runs an action if two-factor codes are enabled, and otherwise asks the user to enable them.
   */
  const guarded = (run: () => unknown) => () => {
    // The setting is read when the returned function is called, not when the row is rendered. The
    // result of `run` is dropped, so `run` has to handle its own failures.
    if (authStore.is2FARequired) void run();
    else askForTwoFactor('contacts:enable_2fa', navigation);
  };
  // Going from number 1 to 2 changes the sheet's `key`, so React mounts a new form. Leaving out
  // `contact` clears the one edited before. Hiding keeps both number and contact, so a form that
  // is still saving stays mounted until the next opening.
  const open = (contact?: CryptoAddress) =>
    setSheet(({ number }) => ({ number: number + 1, isVisible: true, contact }));
  // The call at the end runs the guarded function at once. The sheet uses this function too, so
  // sending from there is subject to the same check.
  const navigateToSending = (destination: Destination) =>
    guarded(() => {
      // Without parameters for this destination, the press does nothing.
      const params = getSendParams(destination, userStore.accountPositions);
      if (params) navigation.navigate(SCREENS_CONFIG.WALLETS.SEND_RECEIVE, params);
    })();

  /**
   * Opens the send page for a contact. If the contact has no network yet, opens the contact's sheet instead, so that
   * the user can choose one.
   */
  const choose = (contact: CryptoAddress) =>
    contact.accountProviderId ? navigateToSending(contact) : guarded(() => open(contact))();

  // An empty result can mean that the search found nothing or that there is nothing to list. The
  // list therefore filters again with an empty query, and shows the "not found" notice only if
  // that gives no contacts either.
  const shown = filterContacts(book ?? [], search);
  // Used in two places: instead of the list before the first loading, and above it if a later
  // reload fails, so that contacts already loaded stay visible.
  const notice = <LoadingNotice {...loadState} />;
  return (
    <BaseWrapper
      withoutScroll
      backButton
      title="contacts:address_book"
      headerTop={HEADER_TOP}
      style={styles.page}
    >
      <View style={styles.sheet}>
        {book ? (
          <Animated.FlatList
            data={shown}
            keyExtractor={({ _id }) => _id}
            renderItem={({ item, index }) => (
              <ContactRow
                contact={item}
                bankAccounts={bankAccounts}
                isLast={index === shown.length - 1}
                send={isWallet(item) ? () => choose(item) : undefined}
                toggleFavorite={guarded(() => toggleFavorite(item))}
                edit={isWallet(item) ? guarded(() => open(item)) : undefined}
                remove={guarded(() => removeContact(item))}
              />
            )}
            ListHeaderComponent={loadState.problem ? notice : null}
            ListEmptyComponent={
              filterContacts(book, '').length ? null : (
                <EmptyNotice textKey="contacts:address_not_found" style={styles.nothing} />
              )
            }
            keyboardShouldPersistTaps="handled"
            onScroll={follow}
            scrollEventThrottle={16}
            contentContainerStyle={styles.list}
          />
        ) : (
          notice
        )}
        <FloatingSearch offset={offset} query={search} setQuery={setSearch} wrapperStyle={styles.search} />
      </View>
      <BaseButton
        gradient
        accessibilityLabel={i18n.t('contacts:add_new_contact.title')}
        hitSlop={HIT_SLOP.REGULAR}
        onPress={guarded(() => open())}
        style={styles.add}
        gradientStyle={styles.circle}
      >
        <Icons type="ant" name="plus" size={20} color={COLORS.HAITI} />
      </BaseButton>
      <AddContactModal
        key={sheet.number}
        isVisible={sheet.isVisible}
        hide={() => setSheet((opened) => ({ ...opened, isVisible: false }))}
        defaultContact={sheet.contact}
        onCreated={loadState.reload}
        navigateToSend={navigateToSending}
      />
    </BaseWrapper>
  );
});

/**
 * Width and height of the add button. Its radius must be half of this, 17 for 34 before scaling,
 * to keep it round.
 */
const CIRCLE = scaleHeight(34);
/** How far the round button for adding a contact extends above and below the back arrow. */
const BUTTON_OVERHANG = scaleHeight(9);
/**
 * The button's `top` subtracts the same overhang again, so the two have to change together.
 */
const HEADER_TOP = headerBeside(BUTTON_OVERHANG);

/**
 * `sheet` clips its content so that rows don't cover the rounded corners. The add button is
 * therefore placed outside it, in the page. The list's bottom padding lets the last row scroll
 * clear of the lower edge.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.CATSKILL },
  sheet: {
    flex: 1,
    marginTop: scaleHeight(10),
    borderTopLeftRadius: scaleHeight(20),
    borderTopRightRadius: scaleHeight(20),
    overflow: 'hidden',
    backgroundColor: COLORS.WHITE,
  },
  search: { width: 'auto', marginTop: scaleHeight(15), marginHorizontal: scaleWidth(16) },
  list: { flexGrow: 1, paddingTop: scaleHeight(72), paddingBottom: scaleHeight(100) },
  nothing: { marginTop: scaleHeight(40) },
  add: {
    position: 'absolute',
    top: HEADER_TOP - BUTTON_OVERHANG,
    right: scaleWidth(20),
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
  },
  circle: { height: CIRCLE, borderRadius: CIRCLE / 2 },
});
