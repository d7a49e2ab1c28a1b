const twoDigits = (part: number) => String(Math.floor(part)).padStart(2, '0');

/** Formats a duration as hours, minutes and seconds. Days are shown as hours, and negative durations as zero. */
export function formatCountdown(seconds: number): string {
  const left = Math.max(seconds, 0);
  return [left / 3600, (left / 60) % 60, left % 60].map(twoDigits).join(':');
}
