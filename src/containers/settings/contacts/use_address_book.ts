import { tellFailure } from '@/actions/tell_failure';
import type { CryptoAddress } from '@/api/records/address_book';
import { useReading } from '@/listeners/use_reading';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { sortingAddresses } from './address_book';

const { bankAccountsApi, cryptoAddressesApi } = RestApiService;

const readBook = async () => sortingAddresses((await cryptoAddressesApi.cryptoAddressesGet())?.data ?? []);
/** They only name some of the contacts. */
const readBankAccounts = async () => (await bankAccountsApi.bankAccountsGet())?.data ?? [];

/** The address book, and its changes: each covers the app until the book has been read anew. */
export function useAddressBook() {
  const { authStore, utilsStore } = useStores();
  const { data: bankAccounts } = useReading(readBankAccounts);
  const { data: book, setData, ...reading } = useReading(readBook);

  const change = async (
    send: () => Promise<unknown>,
    changed: (book: CryptoAddress[]) => CryptoAddress[],
  ) => {
    utilsStore.setIsAppBlocked(true);
    try {
      await send();
      setData(sortingAddresses(changed(book ?? [])));
      await reading.reload();
    } catch (failure) {
      if (!authStore.isAuthorized) return;
      tellFailure(failure);
      void reading.reload(); // it may have been made all the same
    } finally {
      utilsStore.setIsAppBlocked(false);
    }
  };

  const toggleFavourite = ({ _id }: CryptoAddress) =>
    change(
      () => cryptoAddressesApi.cryptoAddressesToggleAsFavourite(_id),
      (known) => known.map((one) => (one._id === _id ? { ...one, favourite: !one.favourite } : one)),
    );
  const removeContact = ({ _id }: CryptoAddress) =>
    change(
      () => cryptoAddressesApi.cryptoAddressesDelete(_id),
      (known) => known.filter((one) => one._id !== _id),
    );
  return { ...reading, book, bankAccounts, toggleFavourite, removeContact };
}
