/**
 * Words the sending and receiving of crypto, the recovery form for a deposit, and the outcomes of
 * a withdrawal. Nested groups are reached with dots, as in "send_receive:md_modal.title".
 * `withdrawal.purpose` with amount "50 CAD" and place "account 123" gives "50 CAD to account 123".
 * `not_sent`, `not_now`, `not_kept` and `not_taken` state that nothing left the account, while
 * `unknown`, `unread` and `may_arrive` warn that it may have, so swapping them could lead a user
 * to send twice. `for_sending` and `note` end in a space to keep them apart from words put after
 * them. Both `agree_withdrawal` texts quote the same word and must change together.
 */
export const sendReceiveTexts = {
  send_receive: {
    for_sending: 'For sending ',
    alert_done_title: 'You are almost done!',
    alert_done_description: 'Please check your email to confirm withdrawal',
    address_placeholder: 'Wallet Address...',
    hbar_error: 'Invalid address. Please only provide the address before the “-” in this field',
    invalid_address: 'Invalid address',
    destination_tag: 'Destination tag',
    no_tag: 'No tag',
    tag_needed: 'Without the recipient’s tag the money can be lost',
    memo: 'Memo',
    transaction_fee: 'Transaction Fee',
    not_confirmed: 'We could not confirm that it’s you, so nothing was sent. Please try again.',
    address_blocked: 'Withdrawals to this address are not permitted.',
    permission_required: 'Permission is required',
    enable_camera: 'You should enable permission for the camera',
    missing_deposit: 'Missing a deposit?',
    suspended_network_error: 'Network suspended',
    see_previous_addresses: 'See previous addresses',
    addresses: 'Addresses',
    note: 'Please note: ',
    unknown_asset: 'This asset is currently unavailable',
    md_modal: {
      title: 'Crypto deposit recovery form',
      description: 'Please provide the information below to assist in retrieving your deposit.',
      amount: 'Amount',
      tx_id: 'Transaction ID',
      comment: 'Comment (optional)',
      file: 'file',
      description_upload:
        'Upload an image of your transaction record from your external wallet to validate the authenticity of your deposit.',
      submit: 'Submit',
      alert_title: 'We have received your deposit recovery request',
      alert_description:
        'Our team will review your request and deposit your funds within 0-15 days (if eligible). Once your deposit recovery request has been accepted or rejected, you will receive an email.',
    },
  },
  /** Text about withdrawals of crypto-assets and dollars. */
  withdrawal: {
    not_sent_title: 'Withdrawal not sent',
    not_sent: 'Nothing has left your account. Please try again once you are connected.',
    not_now:
      'Nothing has left your account: the exchange could not tell us your earlier withdrawals. Please try again later.',
    not_kept:
      'Nothing has left your account: your phone has no room to keep track of the withdrawal. Please free some storage and try again.',
    purpose: '{{ amount }} to {{ place }}',
    bank_account: 'account {{ number }}',
    unknown_title: 'Withdrawal status unknown',
    unknown:
      'The exchange did not answer, so your withdrawal may have been accepted. We will look it up as soon as you are connected. Please don’t send it again until then.',
    unread:
      'We could not read your withdrawals, so this one may have been accepted. Please check your withdrawals and your balance before you send it again.',
    taken:
      'The exchange did not answer when you sent your last withdrawal. We have looked it up: it was accepted. Please check your email to confirm it.',
    may_arrive:
      'Your withdrawal isn’t among your withdrawals yet, but it may still reach the exchange. Please check your withdrawals and your balance before you send it again.',
    not_taken:
      'The exchange did not take your withdrawal, and nothing has left your account. You can send it again.',
    unsettled:
      'We are still looking up your last withdrawal. You can send another one once you know what became of it.',
  },
  agree_withdrawal: {
    title: 'Type “AGREE” in the field',
    subtitle:
      'To proceed with this withdrawal, type the word “AGREE” in the field below to confirm that you understand the risks involved with sending cryptocurrency to an untrusted wallet',
  },
};
