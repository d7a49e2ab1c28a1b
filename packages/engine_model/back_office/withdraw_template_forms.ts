/*
 * Builds the bodies of crypto and fiat withdrawal forms from constructor arguments. `toWire` turns
 * a form into the keys of its table, such as "Withdraw Method", and must run before the form is
 * encoded as JSON. Because `toWire` omits undefined but keeps null, the constructors decide which
 * empty inputs still appear in the payload.
 */
import { field, number, text } from '../core/fields';
import { record } from '../core/record';

/** Forms that the app sends as JSON strings in withdrawal requests. */

export class CryptoWithdrawTemplateForm extends record({
  userId: number('UserId'),
  templateType: text('TemplateType'),
  comment: field<string | null>('Comment'),
  externalAddress: text('ExternalAddress'),
  tag: field<string | null>('Tag'),
  dfpRequestId: text('DfpRequestId'),
  sardineSessionKey: text('SardineSessionKey'),
  destination: text('Destination'),
}) {
  /**
   * The required parameters keep this class out of `transformResponse`, whose type asks for a
   * constructor without any. `toWire` has no such condition.
   */
  constructor(
    userId: number,
    templateType: string,
    dfpRequestId: string,
    sardineSessionKey: string,
    externalAddress: string,
    tag?: string,
    comment?: string,
    destination?: string,
  ) {
    super();
    this.userId = userId;
    this.templateType = templateType;
    this.dfpRequestId = dfpRequestId;
    this.sardineSessionKey = sardineSessionKey;
    this.externalAddress = externalAddress;
    // A missing or empty tag becomes null, so the payload still contains the key, as `Tag: null`.
    this.tag = tag || null;
    this.comment = comment || null;
    // Stays undefined if it isn't passed, which leaves the key out of the payload.
    this.destination = destination;
  }
}

export class FiatWithdrawTemplateForm extends record({
  withdrawMethod: text('Withdraw Method'),
  templateType: text('TemplateType'),
  beneficiaryName: text('Beneficiary Name'),
  comment: field<string | null>('Comment'),
  bankName: text('Bank Name'),
  bankAccountNumber: text('Bank Account Number'),
  transitNumber: text('Transit Number'),
  swiftCode: text('SWIFT Code'),
  dfpRequestId: text('DfpRequestId'),
  sardineSessionKey: text('SardineSessionKey'),
}) {
  /**
   * The order differs from the table above: the account and transit numbers come before the bank
   * name. All parameters are strings, so the compiler doesn't notice swapped arguments.
   */
  constructor(
    templateType: string,
    dfpRequestId: string,
    sardineSessionKey: string,
    withdrawMethod: string,
    beneficiaryName: string,
    bankAccountNumber: string,
    transitNumber: string,
    bankName: string,
    swiftCode?: string,
    comment?: string,
  ) {
    super();
    this.templateType = templateType;
    this.dfpRequestId = dfpRequestId;
    this.sardineSessionKey = sardineSessionKey;
    this.withdrawMethod = withdrawMethod;
    this.beneficiaryName = beneficiaryName;
    this.bankAccountNumber = bankAccountNumber;
    this.transitNumber = transitNumber;
    this.bankName = bankName;
    // An empty code becomes undefined, not null as for the comment, so "" sends no "SWIFT Code"
    // key.
    this.swiftCode = swiftCode || undefined;
    this.comment = comment || null;
  }
}
