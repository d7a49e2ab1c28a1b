/** What screen readers say where a picture or a sign stands in place of words. */
export const spokenTexts = {
  spoken: {
    back: 'Back',
    menu: 'Menu',
    settings: 'Settings',
    code: 'Code',
    copy: 'Copy',
    remove: 'Remove',
    search: 'Search',
    clear: 'Clear',
    currency: 'Currency',
    choices: 'Choices',
    amount_in: 'Order size in {{ symbol }}',
    asset: 'Asset: {{ symbol }}',
    valid: 'Valid',
    qr_code: 'QR code',
    please_wait: 'Please wait',
    show_typed: 'Show what is typed',
    hide_typed: 'Hide what is typed',
  },
};
