import type { CryptoAddressWhitelistingStatus } from '@/api/enums/funding';
import type { CryptoAddress } from '@/api/records/address_book';
import { COLORS } from '@/config/theme';
import type { WithdrawProviderConfig } from '@/config/web_config';
import { type Phrase, phrase } from '@/translations';

type Account = { _id: string; description: string };
type Addressed = Partial<Pick<CryptoAddress, 'cryptoAddress' | 'address' | 'bankAccountId'>>;

/** The line by which a contact is told from others: an address, or the name of a saved bank account. */
export function contactAddress(contact: Addressed, bankAccounts: readonly Account[] = []) {
  const { cryptoAddress, address, bankAccountId } = contact;
  if (cryptoAddress) return cryptoAddress.address;
  if (address || !bankAccountId) return address ?? '';
  return bankAccounts.find((account) => account._id === bankAccountId)?.description ?? '';
}

type Network = Pick<WithdrawProviderConfig, 'disabled' | 'suspended' | 'whitelisting'>;
type Label = { text: Phrase; color: string };

const UNUSABLE = COLORS.RED;
const WHITELISTING: Partial<Record<CryptoAddressWhitelistingStatus, Label>> = {
  NON_WHITELISTED: { text: phrase('Non whitelisted'), color: COLORS.CADET_BLUE },
  AWAITING_FIRST_WITHDRAWAL: { text: phrase('Waiting for Withdrawal'), color: COLORS.PICTON_BLUE },
};

/** What keeps money from being sent to a contact, or what its address still waits for. */
export function contactLabel(network: Network, status?: CryptoAddressWhitelistingStatus): Label | undefined {
  if (network.disabled) return { text: phrase('Provider disabled'), color: UNUSABLE };
  if (network.suspended) return { text: phrase('Network suspended'), color: UNUSABLE };
  return network.whitelisting && status ? WHITELISTING[status] : undefined;
}
