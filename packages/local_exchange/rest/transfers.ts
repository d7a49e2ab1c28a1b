import type { ActiveGiftEvent, SendTransferFundsRequest } from '@/api/records/transfers';
import { enter } from '../funds/ledger';
import { sendMail } from '../mails';
import { isCode } from '../two_factor';
import type { RestArea } from '../types';
import { accountOf, callerOf } from './caller';
import { refuse } from './refuse';
import { amountToSpend } from './spending';

/** Their pictures lie under "/gifts/". */
export const OCCASIONS: ActiveGiftEvent[] = [
  { event: 'BIRTHDAY', templates: ['birthday_1.png', 'birthday_2.png'] },
  { event: 'HOLIDAYS', templates: ['holidays_1.png', 'holidays_2.png'] },
  { event: 'GRADUATION', templates: ['graduation_1.png'] },
  { event: 'DIWALI', templates: ['diwali_1.png'] },
  { event: 'OTHER', templates: ['other_1.png', 'other_2.png'] },
];

/** Printable ASCII characters except the backtick and the tilde. */
const NOTE = /^[ -_a-}]*$/;

/** Gifts from one customer to another. */
export const transfers: RestArea = {
  transferFundsGetActiveGiftEvents: () => OCCASIONS,

  transferFundsSend: (call) => {
    const { world } = call;
    const sender = callerOf(call);
    const { code, email, note, productId }: SendTransferFundsRequest = call.body;
    if (!sender.twoFactorOn || !isCode(sender.twoFactorSecret, code, world.now()))
      refuse('Invalid authentication code.', 'AUTH002');
    const recipient = world.users.find((user) => user.email.toLowerCase() === String(email).toLowerCase());
    const receiving = recipient?.accountIds[0];
    if (!recipient || !receiving || recipient.closed) refuse('Nobody here has this email address.', 'TR004');
    if (recipient === sender) refuse('A gift is for someone else.', 'TR005');
    if (!NOTE.test(note ?? '')) refuse('The message has characters that are not allowed.', 'TR006');

    const accountId = accountOf(call);
    const given = amountToSpend(call, productId, 'TR003');
    world.accounts.debit(accountId, productId, given);
    enter(world, { accountId, productId, amount: given.negated(), reference: 'Transfer' });
    world.accounts.credit(receiving, productId, given);
    enter(world, { accountId: receiving, productId, amount: given, reference: 'Transfer' });
    const symbol = world.config.products.find((product) => product.productId === productId)?.symbol;
    sendMail(world, {
      to: recipient.email,
      subject: `${sender.profile.firstName} sent you a gift`,
      text: `${given.toFixed()} ${symbol}. ${note ?? ''}`.trim(),
    });
  },
};
