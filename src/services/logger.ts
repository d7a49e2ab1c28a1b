import { LOGGER_CONFIG } from '@/config/keys';
import { MAIN_CONFIG } from '@/config/main_config';
import { crashReports } from '@/platform/crash_reports';
import { redact } from './redact';

/** Finds the name of the engine's method or event in the arguments of a log call. */
function methodName(args: unknown[]): unknown {
  let name: unknown = '';
  for (const arg of args) {
    if (typeof arg !== 'object' || arg === null) continue;
    if (Object.hasOwn(arg, 'method')) name = (arg as { method: unknown }).method;
    if (Object.hasOwn(arg, 'n')) name = (arg as { n: unknown }).n;
  }
  return name;
}

/** Calls `write` and ignores its errors, because logging must never break the code that logs. */
function ignoreErrors(write: () => void) {
  try {
    write();
  } catch {
    // Errors of the logger itself can't be logged.
  }
}

const print = (kind: 'log' | 'warn' | 'info', args: unknown[]) => {
  if (MAIN_CONFIG.ENABLE_LOGS) ignoreErrors(() => console[kind](...args.map(redact)));
};

const MAX_REMEMBERED_REPORTS = 100;

/** Texts of the latest crash reports. The logger doesn't send another report with the same text. */
const reported = new Set<string>();

/**
 * Text with which all reports about withdrawals to a bank account begin. These reports are used for counting
 * withdrawals, so each one is sent, even if it is identical to an earlier one.
 */
const COUNTED = `["${LOGGER_CONFIG.WITHDRAW_FIAT_ACTION}`;

function report(text: string) {
  if (reported.has(text) && !text.startsWith(COUNTED)) return;
  if (reported.size === MAX_REMEMBERED_REPORTS) reported.clear();
  reported.add(text);
  crashReports.report(text);
}

/** Logs values of any type. Passwords, tokens, keys and codes are removed. */
export const Logger = {
  log: (...args: unknown[]) => print('log', args),
  warn: (...args: unknown[]) => print('warn', args),
  info: (...args: unknown[]) => print('info', args),

  /** Logs messages of the trading engine's gateway. */
  socketLog(...args: unknown[]) {
    if (MAIN_CONFIG.ENABLE_SOCKETS_LOGS) {
      ignoreErrors(() => console.log(redact(methodName(args)), ...args.map(redact)));
    }
  },

  /** Sends a crash report. If a failure repeats, only its first report is sent. */
  error(...args: unknown[]) {
    Logger.socketLog(...args);
    ignoreErrors(() => report(JSON.stringify(redact(args))));
  },
};
