import type { CryptoAddressWhitelistingStatus } from '@/api/enums/funding';
import type { CryptoAddress } from '@/api/records/address_book';
import { INK } from '@/config/theme';
import type { WithdrawProviderConfig } from '@/config/web_config';
import type { TextKey } from '@/translations';

type Account = { _id: string; description: string };
type Addressed = Partial<Pick<CryptoAddress, 'cryptoAddress' | 'address' | 'bankAccountId'>>;

/** Returns the crypto address of a contact, or an empty string if the contact has none. */
export const addressOf = ({ address, cryptoAddress }: Addressed): string =>
  address || cryptoAddress?.address || '';

/** Returns the text that identifies a contact, which is an address or the name of a saved bank account. */
export const contactAddress = (contact: Addressed, bankAccounts: readonly Account[] = []): string =>
  addressOf(contact) || (bankAccounts.find(({ _id }) => _id === contact.bankAccountId)?.description ?? '');

type Network = Pick<WithdrawProviderConfig, 'disabled' | 'suspended' | 'whitelisting'>;
type Label = { text: TextKey; color: string };

const UNUSABLE = INK.fall;
const WHITELISTING: Partial<Record<CryptoAddressWhitelistingStatus, Label>> = {
  NON_WHITELISTED: { text: 'contacts:state.not_whitelisted', color: INK.quiet },
  AWAITING_FIRST_WITHDRAWAL: { text: 'contacts:state.awaiting_withdrawal', color: INK.link },
};

/** Returns the reason why a contact can't receive money, or the whitelisting status of its address. */
export function contactLabel(network: Network, status?: CryptoAddressWhitelistingStatus): Label | undefined {
  if (network.disabled) return { text: 'contacts:state.provider_disabled', color: UNUSABLE };
  if (network.suspended) return { text: 'contacts:state.network_suspended', color: UNUSABLE };
  return network.whitelisting && status ? WHITELISTING[status] : undefined;
}
