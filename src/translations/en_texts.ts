import { advancedTradingTexts } from './en/advanced_trading';
import { commonTexts } from './en/common';
import { contactsTexts } from './en/contacts';
import { depositTexts } from './en/deposit';
import { giftsTexts } from './en/gifts';
import { marketsTexts } from './en/markets';
import { personalInformationTexts } from './en/personal_information';
import { recurringPurchasesTexts } from './en/recurring_purchases';
import { sendReceiveTexts } from './en/send_receive';
import { settingsTexts } from './en/settings';
import { signInTexts } from './en/sign_in';
import { signUpTexts } from './en/sign_up';
import { spokenTexts } from './en/spoken';
import { stakingTexts } from './en/staking';
import { verifyIdentityTexts } from './en/verify_identity';
import { walletsTexts } from './en/wallets';
import { withdrawTexts } from './en/withdraw';

/** All English text of the app, by namespace. */
export const EN_TEXTS = {
  ...commonTexts,
  ...signInTexts,
  ...signUpTexts,
  ...verifyIdentityTexts,
  ...personalInformationTexts,
  ...settingsTexts,
  ...contactsTexts,
  ...giftsTexts,
  ...marketsTexts,
  ...advancedTradingTexts,
  ...walletsTexts,
  ...sendReceiveTexts,
  ...depositTexts,
  ...withdrawTexts,
  ...stakingTexts,
  ...recurringPurchasesTexts,
  ...spokenTexts,
};
