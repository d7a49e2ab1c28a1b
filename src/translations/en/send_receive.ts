export const sendReceiveTexts = {
  send_receive: {
    for_sending: 'For sending ',
    alert_done_title: 'You are almost done!',
    alert_done_description: 'Please check your email to confirm withdrawal',
    address_placeholder: 'Wallet Address...',
    hbar_error: 'Invalid address. Please only provide the address before the “-” in this field',
    destination_tag: 'Destination tag',
    no_tag: 'No tag',
    memo: 'Memo',
    transaction_fee: 'Transaction Fee',
    address_blocked: 'Withdrawals to this address are not permitted.',
    permission_required: 'Permission is required',
    enable_camera: 'You should enable permission for the camera',
    missing_deposit: 'Missing a deposit?',
    suspended_network_error: 'Network suspended',
    see_previous_addresses: 'See previous addresses',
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
  agree_withdrawal: {
    title: 'Type “AGREE” in the field',
    subtitle:
      'To proceed with this withdrawal, type the word “AGREE” in the field below to confirm that you understand the risks involved with sending cryptocurrency to an untrusted wallet',
  },
};
