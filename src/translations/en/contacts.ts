/**
 * Holds the English texts for the address book, for adding, editing and sending to a contact, and
 * for a prompt about promotional emails. Texts are grouped by nested keys, and equal wording under
 * different keys is independent: changing `send` under `add_new_contact` leaves the one under
 * `contacts.send` as it is. The `\n` in the two success titles forces a line break. The company
 * name and the 24-hour period in `revoking_desc` are plain text, so changes to `COMPANY` don't
 * reach them.
 */
export const contactsTexts = {
  contacts: {
    address_book: 'Address Book',
    address_not_found: 'Addresses not found',
    enable_2fa: 'You need to enable 2FA for that.',
    state: {
      not_whitelisted: 'Non whitelisted',
      awaiting_withdrawal: 'Waiting for Withdrawal',
      provider_disabled: 'Provider disabled',
      network_suspended: 'Network suspended',
    },
    add_new_contact: {
      title: 'Add new contact',
      name: 'Name',
      currency: 'Currency',
      address: 'Address',
      address_placeholder: 'Type address...',
      create_new_address: 'Create new address',
      whitelist: 'Whitelist',
      success_title: 'Your contact has been\nadded!',
      edit_title: 'Your contact has been\nedited!',
      success_description: 'You are now able to transfer / send funds to your added contacts.',
      send: 'Send',
      revoke: 'Revoke whitelisting',
      revoking_desc:
        'Before a wallet address can be whitelisted, QOVA requires clients to verify their address by sending a withdrawal and waiting a 24-hour cooling period.',
    },
    send: {
      send: 'Send',
      to: 'to',
      title: 'Send to',
      your_balance: 'Your balance',
      estimated_fee: 'Estimated fee',
      add_note: 'Add note',
      note: 'Note...',
      use_touch_id_to_confirm: 'Use Touch ID to confirm',
      details: 'Details',
      use_touch_id: 'Use Touch ID',
    },
  },
  congratulations: {
    your_contact_added: 'Your contact has been added!',
    do_you_want_to_receive:
      'Do you want to receive personalized email updates about products, services, and special offers based on interests and usage?',
  },
};
