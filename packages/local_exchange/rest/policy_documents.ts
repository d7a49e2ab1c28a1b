/**
 * Builds the HTML text of the exchange's policies from a table of titles and one shared list of
 * sections. The policy type decides the title and whether the reader gets a single section or a
 * long text, and the sections are numbered only after that choice. Documents therefore share their
 * wording and differ in title and length. No state is kept, so equal arguments give equal text.
 */
export const POLICY_VERSION = '2027-01';

/**
 * The keys double as the list of known types: a type without an entry here gets no document, even
 * if it is named in `SHORT`.
 */
const TITLES: Record<string, string> = {
  AML_POLICY: 'Anti-Money Laundering Policy',
  API_POLICY: 'API Policy',
  USER_AGREEMENT: 'User Agreement',
  PRIVACY_POLICY: 'Privacy Policy',
  COOKIES_CONSENT: 'Cookies Consent',
  RISK_DISCLOSURE: 'Risk Disclosure',
  CUSTODY_AGREEMENT: 'Custody Agreement',
  WITHDRAWAL_CRYPTO_RISK_DISCLOSURE: 'Withdrawal Risk Disclosure',
  STAKING_OPT_IN_POLICY: 'Staking Opt-in',
  STAKING_OPT_OUT_POLICY: 'Staking Opt-out',
  BOUNTY_BUG_POLICY: 'Bug Bounty',
  SECURITY_POLICY: 'Security',
  DISCLAIMER: 'Disclaimer',
  RELATIONSHIP_DISCLOSURE_DOCUMENT: 'Relationship Disclosure Document',
  CONFLICT_OF_INTEREST_STATEMENT: 'Conflict of Interest Statement',
  COMPLAINT_AND_DISPUTE_RESOLUTION: 'Complaint and Dispute Resolution',
  DEPOSIT_OF_NON_SUPPORTED_VIRTUAL_ASSET: 'Deposit of Non-Supported Virtual Assets',
  STAKING_OPT_IN: 'Staking Opt-in',
  STAKING_OPT_OUT: 'Staking Opt-out',
  WITHDRAWS: 'Withdrawals',
  TRADE_BUY: 'Buying',
};

/** Policies whose text fits on one screen. The text of all other policies is long enough to scroll. */
const SHORT = ['COOKIES_CONSENT', 'STAKING_OPT_OUT', 'DISCLAIMER'];

/**
 * The order matters, because `createPolicyDocument` picks sections by position. The first one must
 * make sense alone, since it is the whole text of a short policy.
 */
const SECTIONS = [
  [
    'What this document is',
    'It is a sample for trying out the app, written for the local exchange. It binds nobody. Its letters go beyond ASCII – “Montréal”, “Québec”, 5 € – so that a wrong encoding shows.',
  ],
  [
    'Prices move',
    'Crypto-assets can lose much of their value within hours. Put in only what you can afford to lose, and decide before you buy at what price you would sell.',
  ],
  [
    'Transfers are final',
    'Once a network has confirmed a transfer, nobody can take it back. Check the address, the network and the tag each time, and try a small amount first.',
  ],
  [
    'Who holds the assets',
    'The exchange keeps customers’ assets apart from its own, most of them offline with a custodian. They are not covered by deposit insurance.',
  ],
  [
    'What we know about you',
    'We keep what the law asks us to keep: who you are, where you live, and what you bought, sold and moved. You can ask to see it and to have mistakes corrected.',
  ],
  [
    'Fees',
    'Each trade costs a share of what it brings in. The amount is shown before you confirm, and again with the order afterwards.',
  ],
  [
    'Complaints',
    'Write to us first. You get an answer within ten business days. If it does not settle the matter, an independent ombudsman can look at it free of charge.',
  ],
  [
    'Changes',
    'When this document changes in a way that matters to you, you are asked to read and accept it again.',
  ],
];

/** Returns a policy's text as HTML, or undefined if the type is unknown. */
export function createPolicyDocument(type: string, about?: string): string | undefined {
  const title = TITLES[type];
  if (!title) return undefined;
  // A long policy has the eight sections followed by those at index 1 to 3 again, which makes 11.
  // The repetition only adds length.
  const sections = SHORT.includes(type) ? SECTIONS.slice(0, 1) : [...SECTIONS, ...SECTIONS.slice(1, 4)];
  // Numbers come from the assembled list, so the repeated sections are numbered 9 to 11 and not 2
  // to 4 again.
  const text = sections.map(([heading, paragraph], i) => `<h3>${i + 1}. ${heading}</h3><p>${paragraph}</p>`);
  // Without `about`, or with an empty one, the colon after the title is left out too.
  return `<h2>${title}${about ? `: ${about}` : ''}</h2>${text.join('')}`;
}
