import { type CodeOf, selfNamed } from './enumeration';

/** Error codes that the back end sends. */
export const ErrorCode = {
  INVALID_USERNAME_OR_PASSWORD: 'invalid_username_or_password',
  EMAIL_IS_NOT_VERIFIED: 'email_verification_error',
  UNEXPECTED_SERVER_ERROR: 'unexpected_server_error',
  TOO_MANY_REQUESTS: 'too_many_requests',
  USER_LOCKED: 'user_blocked',
  ACCOUNT_CLOSED: 'account_closed',
  // biome-ignore format: the codes are set as blocks
  ...selfNamed([
    'SYS0001', 'SYS0002', 'SYS0003', 'SYS0004', 'SYS0005', 'SYS0006',
    'STK0001', 'STK0002', 'STK0003', 'STK0004', 'STK0005', 'STK0006', 'STK0007', 'STK0008',
    'USR0001', 'USR0002', 'USR0003', 'USR0004', 'USR0005',
    'RPC0001', 'RPC0002', 'RPC0003', 'RPC0004', 'RPC0005', 'RPC0006', 'RPC0007', 'RPC0008',
  ]),
} as const;
export type ErrorCode = CodeOf<typeof ErrorCode>;

/** Message codes that the back end sends. */
export const MessageCode = {
  // biome-ignore format: the codes are set as blocks
  ...selfNamed([
    'SYS0000', 'SYS0001', 'SYS0002', 'SYS0003', 'SYS0004', 'SYS0005', 'SYS0006', 'SYS0007', 'SYS0008',
    'SYS0009', 'SYS0010',
    'AUTH001', 'AUTH002', 'AUTH003', 'AUTH004', 'AUTH005', 'AUTH006', 'AUTH007', 'AUTH008', 'AUTH009',
    'AUTH010', 'AUTH011', 'AUTH012', 'AUTH013', 'AUTH014', 'AUTH015', 'AUTH016', 'AUTH017', 'AUTH018',
    'AUTH019', 'AUTH020', 'AUTH021', 'AUTH022', 'AUTH023',
    'USR0001', 'USR0002', 'USR0003', 'USR0004', 'USR0005', 'USR0006',
    'STK0001', 'STK0002', 'STK0003', 'STK0004', 'STK0005', 'STK0006', 'STK0007', 'STK0008',
    'FC001', 'FC002', 'FC003', 'FC004', 'FC005', 'FC006', 'FC007', 'FC008', 'FC009', 'FC010', 'FC011',
    'FC012', 'FC013', 'FC014', 'FC015', 'FC016', 'FC017', 'FC018', 'FC019', 'FC020', 'FC021', 'FC022',
    'SH001', 'SH002', 'SH003', 'SH004',
    'U001', 'U002', 'U003', 'U004', 'U005', 'U006', 'U007', 'U008', 'U009', 'U010', 'U011', 'U012', 'U013',
    'U014', 'U015',
    'W001', 'W002', 'W003', 'W004', 'W005',
    'TR001', 'TR002', 'TR003', 'TR004', 'TR005', 'TR006', 'TR007', 'TR008', 'TR009', 'TR010', 'TR011',
    'TR012',
    'REP001',
    'ORD001', 'ORD002', 'ORD003', 'ORD004', 'ORD005',
    'ADB001', 'ADB002', 'ADB003',
    'RP001', 'RP002', 'RP003', 'RP004',
  ]),
  ORD002: '0RD002', // The back end writes "ORD002" with the digit zero instead of the letter O.
} as const;
export type MessageCode = CodeOf<typeof MessageCode>;
