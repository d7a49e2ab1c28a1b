/*
 * Holds the English wording of the deposit screens: bank details, the message code, receipt upload
 * and the ticket for a deposit that did not show up. The texts sit in one namespace, `deposit`,
 * which en_texts.ts spreads into EN_TEXTS, where lookUp reaches them by keys such as
 * "deposit:memo". No text here has a {{name}} placeholder, so they are read without values. The
 * bank address comes from OPERATOR, so it changes there and not here.
 */
import { OPERATOR } from '../operator';

/**
 * `bank_address` is built once, when the module loads: the parts of OPERATOR.bankAddress are
 * joined with line breaks, so two parts give a text of two lines, and a later change to the list
 * would not show. The outer name is the part of a key before the colon, and EN_TEXTS is a shallow
 * spread: if an object spread later also had a `deposit` namespace, it would replace this one
 * whole instead of merging with it. A renamed entry makes lookUp show the bare name to the user,
 * for example "memo" for "deposit:memo".
 */
export const depositTexts = {
  deposit: {
    deposit: 'Deposit',
    method: 'Method',
    details: 'Details',
    name: 'Name',
    email: 'Email',
    unique_message_code: 'Unique message code',
    security_question: 'Security Question',
    security_answer: 'Security Answer',
    copied: 'Copied',
    memo_description:
      'This is a unique message code which enables Qova to match deposits to users.\nPlease ensure to include this in the memo field.\nPlease note, failure could cause delay in depositing your funds.',
    picker_title: 'Click here to select a file.',
    picker_req: 'Accepted formats JPEG, PNG, TIFF\nand max size is 12 MB.',
    review_details: 'Review Details',
    upload_receipt: 'Upload Receipt',
    receipt: 'receipt',
    beneficiary_bank_name: 'Beneficiary bank name',
    institution_number: 'Institution number',
    transit_number: 'Transit number',
    swift_code: 'Swift code',
    bank_address_title: 'Bank address',
    bank_address: OPERATOR.bankAddress.join('\n'),
    beneficiary_name: 'Beneficiary name',
    beneficiary_address: 'Beneficiary address',
    account_number: 'Account number',
    payable_to: 'Payable to',
    address: 'Address',
    important_label_description:
      'Include this code in the comment/message/note field of your Interac e-Transfer to avoid delays. QOVA does not accept deposits sent from third-party bank accounts. Please ensure the name on your bank account matches your QOVA account.',
    missing_form: 'Missing deposit form',
    bad_message_number:
      'This feature is only helpful if you forgot to add your unique message number or made a typo with your unique message number. If your deposit was sent from a bank account that does not match the name on your QOVA account, it will require manual approval.',
    missing_deposit: 'Missing a deposit?',
    success_header: 'Thank you!',
    ticket_submitted: 'Your deposit ticket\nhas been submitted.',
    wire_ticket_submitted: 'Your wire deposit ticket\nhas been submitted',
    receieved_deposit_ticket:
      'We have received your missing deposit request.\n Our system will review the request and accept your Interac e-Transfer within a couple of minutes (if eligible). Once your deposit is accepted, you will receive an email confirmation.\n\n Please note:\n This feature will locate your Interac e-Transfer if you have forgotten to add or have made a typo with your unique message number.\n\n If this deposit was sent from a joint bank account or a bank account that does not match the name on your QOVA account, you will receive an email from our compliance team asking that you provide further information.',
    back_to_wallets: 'Back to Wallets',
    etransfer_popup_title: 'Deposit Interac e-Transfer',
    etransfer_popup_description:
      'Please navigate to your banking application and create an e-Transfer. Ensure that you include your unique message code in your e-Transfer message / notes section.\n \n Your deposit will automatically be processed and deposited in your account.',
    not_found: 'Deposits not found',
    important: 'important',
    memo: 'memo',
  },
};
