/**
 * Supplies the English wording for the tab menu, the market list, simple trading and orders whose
 * outcome is in doubt. Names in {{ }} are filled by lookUp: `not_traded` with asset "ETH" and
 * quote "CAD" gives "ETH isn’t traded against CAD.", and a value left out becomes an empty string.
 * The `lost_order` texts must stay distinct, because they tell the user whether to order again:
 * `not_sent` and `not_placed` say that no order exists, while `unknown`, `unread` and `may_arrive`
 * say that one may exist, where a repeat could buy or sell twice.
 */
export const marketsTexts = {
  tab_navigator: {
    trade: 'Trade',
    trade_description: 'Buy and sell cryptocurrencies.',
    send: 'Send',
    send_description: 'Send crypto or fiat to another user.',
    invite: 'Invite',
    invite_description: 'Invite your friends to the QOVA App.',
    recurring: 'Recurring Purchase',
    recurring_description: 'Buy automatically daily, weekly or monthly.',
    deposit: 'Deposit',
    deposit_description: 'Deposit cash or crypto into your account.',
  },
  markets: {
    title: 'Markets',
    send_gift: 'Send\nGift!',
    search_placeholder: 'Search crypto...',
    add_favourite: 'Add to Favourites',
    remove_favourite: 'Remove from Favourites',
    show_favourites: 'Show favourites only',
    show_all: 'Show all markets',
    no_search_results_placeholder: 'No search results found...',
    favourites_not_saved: 'Your favourites could not be saved. Please try again.',
  },
  simple_trading: {
    sell: 'Sell',
    buy: 'Buy',
    your_balance: 'Your balance',
    available_balance: 'Available balance',
    currency: 'Currency',
    footer_button_title: 'Buy {{ value }}',
    footer_button_title_sell: 'Sell {{ value }}',
    information: 'Information',
    insufficient_funds: 'Insufficient funds',
    exceeds_limit: 'Exceeds limit',
    minimum: 'Minimum quantity: {{ amount }}',
    not_traded: '{{ asset }} isn’t traded against {{ quote }}.',
    estimated_price: 'Estimated Price',
  },
  lost_order: {
    not_sent: 'Your order was not sent. Please try again once you are connected.',
    unknown_title: 'Order status unknown',
    unknown:
      'The exchange did not answer, so your order may have been placed. We will look it up as soon as you are connected. Please don’t place it again until then.',
    unread:
      'We could not read your orders, so this one may have been placed. Please check your orders and your balance before you place it again.',
    may_arrive:
      'Your order isn’t among your orders yet, but it may still reach the exchange. Please check your orders and your balance before you place it again.',
    unsettled:
      'We are still looking up your last order. You can place another one once you know what became of it.',
    placed_title: 'Order placed',
    placed:
      'The exchange did not answer when you placed your last order. We have looked it up: it was placed.',
    edited_title: 'Order edited',
    edited:
      'The exchange did not answer when you edited your last order. We have looked it up: your changes were made.',
    not_placed_title: 'Order not placed',
    not_placed:
      'The exchange did not take your order, so nothing was bought or sold. Please check your open orders before you place it again.',
  },
};
