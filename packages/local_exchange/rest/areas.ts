import type { RestArea } from '../types';
import { addressBook } from './address_book';
import { auth } from './auth';
import { bankAccounts } from './bank_accounts';
import { converter } from './converter';
import { deviceKeys } from './device_keys';
import { markets } from './markets';
import { missingDeposits } from './missing_deposits';
import { policies } from './policies';
import { portfolio } from './portfolio';
import { priceAlerts } from './price_alerts';
import { publicData } from './public';
import { questionnaire } from './questionnaire';
import { recurringPurchases } from './recurring_purchases';
import { staking } from './staking';
import { stakingFigures } from './staking_figures';
import { transfers } from './transfers';
import { trustedContacts } from './trusted_contacts';
import { user } from './user';
import { verification } from './verification';

/** The handlers of all REST operations. Add new files with handlers to this list. */
export const areas: RestArea[] = [
  publicData,
  auth,
  user,
  verification,
  questionnaire,
  deviceKeys,
  policies,
  markets,
  portfolio,
  staking,
  stakingFigures,
  priceAlerts,
  recurringPurchases,
  transfers,
  converter,
  addressBook,
  bankAccounts,
  missingDeposits,
  trustedContacts,
];
