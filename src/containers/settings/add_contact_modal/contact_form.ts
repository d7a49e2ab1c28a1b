import { Funds, networksOf } from '@/actions/gates/moving_funds';
import { CryptoAddressWhitelistingStatus } from '@/api/enums/funding';
import type { CryptoAddress, CryptoAddressRequest } from '@/api/records/address_book';
import { addressOf } from '@/components/list_items/contact_item/contact_texts';
import { type ProductConfig, ProductType, type WithdrawProviderConfig } from '@/config/web_config';
import { OmsService } from '@/services/oms_service';
import { addressProblem, tagFor } from '@/services/trading/crypto_address_check';

/** What to send to. */
export type Destination = Pick<
  CryptoAddress,
  'productId' | 'accountProviderId' | 'address' | 'cryptoAddress' | 'tag'
>;

/** `uri` is what is shown; a picked picture is sent as `base64`, a stored one goes back as it came. */
export type AvatarPicture = { uri: string; base64: string };

/** What has been entered of a contact. */
export type ContactForm = {
  name: string;
  product?: ProductConfig;
  network?: WithdrawProviderConfig;
  address: string;
  /** A destination tag or a memo. */
  tag: string;
  hasNoTag: boolean;
  isWhitelisted: boolean;
  picture?: AvatarPicture;
};

const NO_DETAILS = { tag: '', hasNoTag: false, isWhitelisted: false };

export const cryptoAssets = () =>
  OmsService.productsArray.filter(({ type }) => type === ProductType.CryptoCurrency);

export const networksFor = (product?: ProductConfig) => (product ? networksOf(product, Funds.Send) : []);

/** Begins with bitcoin. Where an asset has one network, there is nothing to choose. */
export function emptyForm(): ContactForm {
  const product = OmsService.getProduct('BTC') ?? cryptoAssets()[0];
  const [network, ...others] = networksFor(product);
  return { ...NO_DETAILS, name: '', address: '', product, network: others.length ? undefined : network };
}

export function formOf(contact: CryptoAddress): ContactForm {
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

/** A tag that was meant for another network would go out with the money. Without one it was meant for the address. */
export const withNetwork = (form: ContactForm, network?: WithdrawProviderConfig): ContactForm =>
  network === form.network ? form : { ...form, ...(form.network && NO_DETAILS), network };

export const withProduct = (form: ContactForm, product: ProductConfig): ContactForm =>
  product === form.product ? form : { ...form, ...NO_DETAILS, product, network: networksFor(product)[0] };

export const problemOf = ({ product, network, address }: ContactForm) =>
  product && network && addressProblem(address, product.symbol, network);

export const canSave = (form: ContactForm) =>
  Boolean(form.product && form.network && form.name && form.address) && !problemOf(form);

/** A network may let addresses be confirmed by a first withdrawal; one that has begun is not begun again. */
export const canBeWhitelisted = ({ network }: ContactForm, contact?: CryptoAddress) =>
  Boolean(network?.whitelisting) &&
  (!contact || contact.whitelistedStatus === CryptoAddressWhitelistingStatus.NonWhitelisted);

/** Only what the form shows is sent. What the stored contact has beyond that is removed by an explicit null. */
export function requestOf(form: ContactForm, stored?: CryptoAddress): CryptoAddressRequest {
  const { name, product, network, address, picture } = form;
  const tag = network && tagFor(network, form.tag);
  return {
    accountProviderId: network?.accountProviderId ?? 0,
    address,
    name,
    productId: product?.productId ?? 0,
    ...(picture ? { icon: picture.base64 || picture.uri } : stored && { icon: null }),
    ...(tag ? { tag } : stored?.tag && { tag: null }),
  };
}
