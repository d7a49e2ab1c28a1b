import { MAIN_CONFIG } from '@/config/main_config';
import { crashReports } from '@/platform/crash_reports';
import { forLog } from './for_log';

/** The frame or message among the arguments names the line. */
function methodName(args: unknown[]): unknown {
  let name: unknown = '';
  for (const arg of args) {
    if (typeof arg !== 'object' || arg === null) continue;
    if (Object.hasOwn(arg, 'method')) name = (arg as { method: unknown }).method;
    if (Object.hasOwn(arg, 'n')) name = (arg as { n: unknown }).n;
  }
  return name;
}

/** Logging must never break what it reports on. */
function quietly(write: () => void) {
  try {
    write();
  } catch {
    // there is nobody left to tell
  }
}

const print = (kind: 'log' | 'warn' | 'info', args: unknown[]) => {
  if (MAIN_CONFIG.ENABLE_LOGS) quietly(() => console[kind](...args.map(forLog)));
};

const REMEMBERED_REPORTS = 100;

/** Texts of the latest crash reports. A retry that fails in the same way again doesn't send another one. */
const reported = new Set<string>();

function report(text: string) {
  if (reported.has(text)) return;
  if (reported.size === REMEMBERED_REPORTS) reported.clear();
  reported.add(text);
  crashReports.report(text);
}

/** Takes anything. What it passes on holds no passwords, tokens, keys or codes. */
export const Logger = {
  log: (...args: unknown[]) => print('log', args),
  warn: (...args: unknown[]) => print('warn', args),
  info: (...args: unknown[]) => print('info', args),

  /** For frames of the gateway. */
  socketLog(...args: unknown[]) {
    if (MAIN_CONFIG.ENABLE_SOCKETS_LOGS) {
      quietly(() => console.log(forLog(methodName(args)), ...args.map(forLog)));
    }
  },

  /** Sends a crash report in every build, unless the same one was sent before. */
  error(...args: unknown[]) {
    Logger.socketLog(...args);
    quietly(() => report(JSON.stringify(forLog(args))));
  },
};
