import { Funds, getNetworks } from '@/actions/gates/moving_funds';
import { CryptoAddressWhitelistingStatus } from '@/api/enums/funding';
import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import { addressOf } from '@/components/list_items/contact_item/contact_texts';
import { type ProductConfig, ProductType, type WithdrawProviderConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';
import { addressProblem, tagFor } from '@/services/trading/crypto_address_check';
import { contains } from '@/utils/contains';

/** Product, network and address to which crypto can be sent. */
export type Destination = Pick<
  CryptoAddress,
  'productId' | 'accountProviderId' | 'address' | 'cryptoAddress' | 'tag'
>;

/**
 * Picture of a contact. `uri` is the address from which the app loads it. `base64` contains the data of a newly chosen
 * picture, and is empty for a stored picture.
 */
export type AvatarPicture = { uri: string; base64: string };

/** Entered values of the contact form. */
export type ContactForm = {
  name: string;
  product?: ProductConfig;
  network?: WithdrawProviderConfig;
  address: string;
  /** Destination tag or memo, which some networks require in addition to the address. */
  tag: string;
  hasNoTag: boolean;
  isWhitelisted: boolean;
  picture?: AvatarPicture;
};

const NO_DETAILS = { tag: '', hasNoTag: false, isWhitelisted: false };

export const getCryptoAssets = () =>
  OmsService.productsArray.filter(({ type }) => type === ProductType.CryptoCurrency);

export const getSendNetworks = (product?: ProductConfig) => (product ? getNetworks(product, Funds.Send) : []);

/** Returns the initial values for a new contact. Selects bitcoin, and also the network if bitcoin has only one. */
export function createEmptyForm(): ContactForm {
  const product = OmsService.getProduct('BTC') ?? getCryptoAssets()[0];
  const [network, ...others] = getSendNetworks(product);
  return { ...NO_DETAILS, name: '', address: '', product, network: others.length ? undefined : network };
}

export function createFormFor(contact: CryptoAddress): ContactForm {
  const { name, productId, accountProviderId, tag, icon, imageUrl = icon } = contact;
  const product = OmsService.getProduct(productId);
  return {
    ...NO_DETAILS,
    name: name ?? '',
    product,
    network: product?.withdrawConfigs.find((config) => config.accountProviderId === accountProviderId),
    address: addressOf(contact),
    tag: tag ?? '',
    picture: imageUrl ? { uri: imageUrl, base64: '' } : undefined,
  };
}

/**
 * Changes the network of a contact. Clears the tag of the previous network, because a payment with the wrong tag could
 * be lost. Keeps a tag that the user entered before choosing any network.
 */
export const withNetwork = (form: ContactForm, network?: WithdrawProviderConfig): ContactForm =>
  network === form.network ? form : { ...form, ...(form.network && NO_DETAILS), network };

export const withProduct = (form: ContactForm, product: ProductConfig): ContactForm =>
  product === form.product ? form : { ...form, ...NO_DETAILS, product, network: getSendNetworks(product)[0] };

export const getAddressError = ({ product, network, address }: ContactForm) =>
  product && network && addressProblem(address, product.symbol, network);

export const canSave = (form: ContactForm) =>
  Boolean(form.product && form.network && form.name && form.address) && !getAddressError(form);

/** Returns true if the network supports whitelisting of addresses, and whitelisting this contact hasn't started yet. */
export const canBeWhitelisted = ({ network }: ContactForm, contact?: CryptoAddress) =>
  Boolean(network?.whitelisting) &&
  (!contact || contact.whitelistedStatus === CryptoAddressWhitelistingStatus.NonWhitelisted);

/**
 * Creates the request for saving a contact. Without a picture or a tag, the request contains null, so that the back end
 * deletes the stored value. For an unchanged picture, the request contains the stored `icon`. It doesn't contain the
 * URL from which the app loads the picture, because that URL may expire.
 */
export function createContactRequest(form: ContactForm, stored?: CryptoAddress): CryptoAddressRequest {
  const { name, product, network, address, picture } = form;
  const tag = network && tagFor(network, form.tag);
  return {
    accountProviderId: network?.accountProviderId ?? 0,
    address,
    name,
    productId: product?.productId ?? 0,
    icon: picture ? picture.base64 || stored?.icon : null,
    tag: tag || null,
  };
}

/**
 * Returns true if a stored contact contains the changes of a request. `before` is the contact as it was before the
 * request. The back end stores a new picture at a new URL, so a changed URL means that the picture has been saved.
 */
export const isContactSaved = (
  contact: CryptoAddress,
  { icon, ...values }: CryptoAddressRequest,
  before?: CryptoAddress,
) => contains(contact, values) && (contains(contact.icon, icon) || contact.icon !== before?.icon);
