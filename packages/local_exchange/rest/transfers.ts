/*
 * Lists gift occasions and moves a gift from the caller's account to the recipient's first
 * account. All checks come before the debit, so a refused gift leaves both balances unchanged.
 * After that, each balance change gets its own ledger entry, and the mail to the recipient goes
 * out last.
 */
import type { ActiveGiftEvent, SendTransferFundsRequest } from '@/api/records/transfers';
import { addLedgerEntry } from '../funds/ledger';
import { sendMail } from '../mails';
import { isValidCode } from '../two_factor';
import type { RestArea } from '../types';
import { getAccountId, getCaller } from './caller';
import { refuse } from './refuse';
import { getAmountToSpend } from './spending';

/** Occasions for which users can send a gift card. The exchange serves the cards' images under "/gifts/". */
export const OCCASIONS: ActiveGiftEvent[] = [
  { event: 'BIRTHDAY', templates: ['birthday_1.png', 'birthday_2.png'] },
  { event: 'HOLIDAYS', templates: ['holidays_1.png', 'holidays_2.png'] },
  { event: 'GRADUATION', templates: ['graduation_1.png'] },
  { event: 'DIWALI', templates: ['diwali_1.png'] },
  { event: 'OTHER', templates: ['other_1.png', 'other_2.png'] },
];

/** Characters that a gift's message can contain: printable ASCII without the backtick and the tilde. */
const NOTE = /^[ -_a-}]*$/;

/** REST operations for gifts that one customer sends to another. */
export const transfers: RestArea = {
  transferFundsGetActiveGiftEvents: () => OCCASIONS,

  transferFundsSend: (call) => {
    const { world } = call;
    const sender = getCaller(call);
    const { code, email, note, productId }: SendTransferFundsRequest = call.body;
    // A sender who hasn't turned on two-factor authentication is refused with the same error as
    // one with a wrong code.
    if (!sender.twoFactorOn || !isValidCode(sender.twoFactorSecret, code, world.now()))
      refuse('Invalid authentication code.', 'AUTH002');
    const recipient = world.users.find((user) => user.email.toLowerCase() === String(email).toLowerCase());
    const recipientAccountId = recipient?.accountIds[0];
    // An unknown address, a user without an account and a closed user all get the same answer.
    if (!recipient || !recipientAccountId || recipient.closed)
      refuse('Nobody here has this email address.', 'TR004');
    // Compares objects, not ids, so `getCaller` has to return the very object that `world.users`
    // holds.
    if (recipient === sender) refuse('A gift is for someone else.', 'TR005');
    if (!NOTE.test(note ?? '')) refuse('The message has characters that are not allowed.', 'TR006');

    const accountId = getAccountId(call);
    const amount = getAmountToSpend(call, productId, 'TR003');
    // `debit` takes a positive amount, while the ledger entry carries the sign. A gift of 5 is
    // debited as 5 and recorded as -5 for the sender and 5 for the recipient.
    world.accounts.debit(accountId, productId, amount);
    addLedgerEntry(world, { accountId, productId, amount: amount.negated(), reference: 'Transfer' });
    world.accounts.credit(recipientAccountId, productId, amount);
    addLedgerEntry(world, {
      accountId: recipientAccountId,
      productId,
      amount,
      reference: 'Transfer',
    });
    const symbol = world.config.products.find((product) => product.productId === productId)?.symbol;
    sendMail(world, {
      to: recipient.email,
      subject: `${sender.profile.firstName} sent you a gift`,
      text: `${amount.toFixed()} ${symbol}. ${note ?? ''}`.trim(),
    });
  },
};
