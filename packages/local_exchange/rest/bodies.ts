/*
 * Checks request bodies against a table of allowed field names, nested objects included.
 * `checkBody` looks up the operation and walks the body alongside its table entry; the first name
 * that the table lacks ends the walk, and the request is refused with the dotted path of that
 * field. Only names are compared, so a missing field passes here.
 */
import type { RouteName } from '../routes';
import { refuse } from './refuse';

/**
 * Fields that a request body can have. For example, `{ name: undefined, address: { city: undefined } }` allows `name`
 * and `address.city`.
 */
type Fields = { [name: string]: Fields | undefined };

/**
 * Turns a space-separated list into an object whose keys are the allowed names: `fields('a b', {
 * c: x })` gives `{ a: undefined, b: undefined, c: x }`. An undefined entry means that the field
 * is allowed and its content isn't looked into. A nested entry replaces a plain one of the same
 * name.
 */
const fields = (names: string, nested: Fields = {}): Fields => ({
  ...Object.fromEntries(names.split(' ').map((name) => [name, undefined])),
  ...nested,
});

const address = fields(
  'residentialAddress country countryCode province city postalCode street building unit',
);
const occupation = fields('employmentType employerName jobTitle typeOfBusiness sourceOfIncome');
/**
 * The app sends stored addresses and occupations back with `__v`, an internal field of the database. These requests may
 * therefore contain it.
 */
const storedAddress = { ...address, ...fields('__v') };
const storedOccupation = { ...occupation, ...fields('__v') };
const personalFields = fields(
  'firstName lastName phoneNumber dob accountType netAnnualIncomeValue netAssetsValue netFinancialAssetsValue code',
  { address, occupation },
);
const contact = fields('accountProviderId address name productId icon tag');
const trustedContact = fields('firstName lastName email phoneNumber relationship', { address });
const assessment = { answers: fields('questionId optionId') };
const alert = fields('emailNotification smsNotification instrumentSymbol type', {
  condition: fields('value type'),
});
const subscription = fields('name amount', {
  interval: fields('type time period'),
  items: fields('instrumentId percent'),
});

/** Allowed fields in the request body of each operation. Operations that aren't listed accept any fields. */
const BODIES: { [name in RouteName]?: Fields } = {
  authSignUp: fields(
    'countryCode email firstName lastName password username receiveMarketingEmails affiliateTag promoCode',
  ),
  verifyEmail: fields('code username type'),
  authSignIn: fields('platform deviceToken token'),
  userVerify: {
    ...personalFields,
    ...fields('middleName sin', { platformReference: fields('platformReferenceType') }),
  },
  userAnnualInfoCheck: { ...personalFields, address: storedAddress, occupation: storedOccupation },
  userPhoneSendCode: fields('channel phoneNumber'),
  userPhoneChange: fields('phoneNumber phoneCode mfaCode'),
  userUpdateAddress: storedAddress,
  userUpdateOccupation: occupation,
  userUpdateAvatar: fields('file'),
  userUpdateUserInfo: fields('favoriteInstruments favoriteProducts disableTradeConfirmation'),
  appropriatenessQuestionnaireSubmitInitial: assessment,
  appropriatenessQuestionnaireSubmitAnnual: assessment,
  appropriatenessQuestionnaireSubmitFlag: assessment,
  acknowledgePolicies: { policies: fields('version type') },
  acknowledgeDynamicPolicy: fields('group identifier'),
  deviceApiKeysGenerate: fields('deviceType deviceId deviceName deviceOs deviceOsVersion appVersion'),
  cryptoAddressesCreate: contact,
  cryptoAddressesUpdate: contact,
  createUserTrustedContact: trustedContact,
  updateUserTrustedContact: trustedContact,
  bankAccountsCreate: fields('accountNumber bankCode bankName description name transitNumber type swiftCode'),
  priceMovementAlertsCreate: alert,
  priceMovementAlertsUpdate: alert,
  recurringPurchasesCreateSubscription: subscription,
  recurringPurchasesUpdateSubscription: subscription,
  transferFundsSend: fields('amount code email note productId', { gift: fields('event img') }),
  convertAssets: fields('amount reservationId'),
  reservePrice: fields('configId'),
  stakingStake: fields('amount planId rewardAutoStaking recurringPurchaseIds'),
  stakingDepositFunds: fields('amount'),
  stakingRedeem: fields('policyType'),
  stakingPartialUnstake: fields('policy amount'),
};

/** Refuses a request if its body contains a field that isn't allowed for the operation. */
export function checkBody(name: RouteName, body: unknown) {
  const allowedFields = BODIES[name];
  const unknownField = allowedFields && findUnknownField(body, allowedFields);
  if (unknownField) refuse(`property ${unknownField} should not exist`, 'SYS0003');
}

/**
 * Returns the path of the first field that isn't allowed, or undefined if there is none. If
 * `address` holds an unknown `zip`, the inner call returns `zip` and the outer one makes it
 * `address.zip`.
 */
function findUnknownField(value: unknown, allowedFields: Fields): string | undefined {
  // Each element of an array is held to the same table, and the path carries no index: an unknown
  // `note` in the second of the `answers` is reported as `answers.note`.
  if (Array.isArray(value)) return value.map((one) => findUnknownField(one, allowedFields)).find(Boolean);
  // Null, numbers and booleans have no entries and pass. A non-empty string in place of an object
  // is walked by character, so its first index, `0`, is reported as an unknown field.
  for (const [name, inner] of Object.entries(value ?? {})) {
    // Plain fields are stored as undefined, so reading the value couldn't tell an allowed name
    // from an unknown one. Checking own keys also keeps inherited names such as `toString` from
    // passing.
    if (!Object.hasOwn(allowedFields, name)) return name;
    const unknownField = allowedFields[name] && findUnknownField(inner, allowedFields[name]);
    if (unknownField) return `${name}.${unknownField}`;
  }
  return undefined;
}
