/*
 * Supplies the starting profile of a user and the fields that turn it into a verified one.
 * `createProfile` builds new objects and arrays on each call, so users don't share them.
 * `verified` is a single object that the seeders merge over a profile. That merge is shallow: it
 * replaces `address` and `verificationTicket` as a whole, and the merged profiles then refer to
 * the same nested objects. Replace such an object to change it for one user, rather than editing
 * it in place.
 */
import type { UserProfile } from '@/api/records/user';

/**
 * Milliseconds in a day. A starting profile is dated 200 days before `now`, and its last check of
 * user information 60 days before.
 */
const DAY = 86_400_000;

/** Returns the back end's record of a user who has just signed up. */
export const createProfile = (now: number): Omit<UserProfile, 'userId'> => ({
  createdAt: new Date(now - 200 * DAY).toISOString(),
  address: {
    residentialAddress: '',
    country: '',
    countryCode: '',
    province: '',
    city: '',
    postalCode: '',
    street: '',
    building: '',
    unit: '',
  },
  verificationTicket: { status: 'PENDING', verificationResults: [] },
  verificationTicketId: 'ticket-1',
  totalTrustedContacts: 0,
  userInfoCheckedAt: new Date(now - 60 * DAY).toISOString(),
  unacknowledgedPolicies: [],
  permissions: [
    'ALERTS',
    'AFFILIATES',
    'TRANSFERS',
    'PORTFOLIO',
    'STAKING',
    'ADDRESS_BOOK',
    'RECURRING_PURCHASES',
    'TRANSFER_FUNDS',
    'CONVERT_FUNDS',
    'STAKING_STAKE_IN',
    'STAKING_STAKE_OUT',
    'RECURRING_PURCHASES_CREATE',
    'RECURRING_PURCHASES_EDIT',
  ],
  favoriteInstruments: [],
  favoriteProducts: [],
  disableTradeConfirmation: true,
  notificationPreferences: {
    newsletters: false,
    newProductsAndPromotionsEmail: false,
    newBlogPostEmail: false,
    monthlyPortfolioUpdatesEmail: true,
    surveyEmail: false,
    accountNotificationsEmail: true,
    tradeNotificationsEmail: true,
    recurringPurchasesEmail: true,
  },
  avatarUrl: '',
});

/** Fields that the verification adds to a user's record. */
export const verified: Partial<UserProfile> = {
  dob: '1988-04-17',
  phoneNumber: '+14165550134',
  address: {
    residentialAddress: '120, Queen Street West, Toronto, ON, M5H 2N2, Canada',
    country: 'Canada',
    countryCode: 'CA',
    province: 'ON',
    city: 'Toronto',
    postalCode: 'M5H 2N2',
    street: 'Queen Street West',
    building: '120',
    unit: '',
  },
  occupation: {
    employmentType: 'EMPLOYED',
    employerName: 'Harbour School',
    jobTitle: 'ELEMENTARY_SCHOOL_TEACHER',
    typeOfBusiness: 'EDUCATION_AND_TRAINING',
  },
  accountType: 'INVESTING_IN_DIGITAL_CURRENCY',
  netAnnualIncomeValue: 'BETWEEN_75K_200K',
  netAssetsValue: 'BETWEEN_100K_400K',
  netFinancialAssetsValue: 'LESS_THAN_100K',
  verificationTicket: { status: 'VERIFIED', verificationResults: [{}] },
  appropriatenessQuestionnaireStatus: 'COMPLETED',
};
