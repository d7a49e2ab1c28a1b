/*
 * Loads contacts and bank accounts separately and offers two changes to the contacts. Both go
 * through `change`, which sends the request, applies the same change to the local book and then
 * reloads it. Each change also brings a test that recognises its result in a fetched book.
 */
import { sendAndVerify } from '@/actions/requests/send_and_verify';
import { sendWithLoader } from '@/actions/requests/send_with_loader';
import type { CryptoAddress } from '@/api/records/address_book';
import { useAccountData } from '@/listeners/use_account_data';
import { fetchAddressBook } from '@/services/address_book';
import { fetchBankAccounts } from '@/services/bank_accounts';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { sortingAddresses } from './address_book';

const { cryptoAddressesApi } = RestApiService;

/** Loads and changes the address book. Each change blocks the screen until the address book has been reloaded. */
export function useAddressBook() {
  const appStore = useStores();
  // Show the contacts without waiting for the bank accounts. These only provide the descriptions of contacts that have
  // no crypto address.
  const { data: bankAccounts } = useAccountData(fetchBankAccounts);
  // `setData` stays inside this hook; callers receive only the remaining loading state.
  const { data: book, setData, ...loadState } = useAccountData(fetchAddressBook);

  const change = (
    send: () => Promise<unknown>,
    changed: (book: CryptoAddress[]) => CryptoAddress[],
    isDone: (book: CryptoAddress[]) => boolean,
  ) => {
    // The local change comes after the request, so a refused request leaves the book as it was. It
    // comes before the reload, so the result shows even if reloading fails.
    const sendAndReload = async () => {
      await send();
      setData(changed(book ?? []));
      await loadState.reload();
    };
    const request = { send: sendAndReload, fetch: fetchAddressBook, find: isDone };
    return sendWithLoader(appStore, () => sendAndVerify(appStore, request), { isInvisible: true });
  };

  // A missing `favourite` counts as false. From `undefined` the local value becomes true, and the
  // check `!true === false` confirms it. A contact that is still unmarked gives `true === false`,
  // so not done.
  const toggleFavorite = ({ _id, favourite }: CryptoAddress) =>
    change(
      () => cryptoAddressesApi.cryptoAddressesToggleAsFavourite(_id),
      (known) => known.map((one) => (one._id === _id ? { ...one, favourite: !favourite } : one)),
      (known) => known.some((one) => one._id === _id && !one.favourite === Boolean(favourite)),
    );
  const removeContact = ({ _id }: CryptoAddress) =>
    change(
      () => cryptoAddressesApi.cryptoAddressesDelete(_id),
      (known) => known.filter((one) => one._id !== _id),
      (known) => !known.some((one) => one._id === _id),
    );
  // Sorting happens on the way out, so a toggled favourite moves to its new place at once. An
  // undefined book stays undefined, which tells the page that nothing has loaded.
  return { ...loadState, book: book && sortingAddresses(book), bankAccounts, toggleFavorite, removeContact };
}
