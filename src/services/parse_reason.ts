import { text } from '@/utils/parse_record';

/** Parses a server's reason for refusing a request. Writes a code such as "Not_Enough_Funds" as words. */
export function parseReason(value: unknown): string | undefined {
  const reason = text(value);
  return reason && !reason.includes(' ') ? reason.replaceAll('_', ' ') : reason;
}
