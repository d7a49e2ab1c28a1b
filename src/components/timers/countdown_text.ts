const twoDigits = (part: number) => String(Math.floor(part)).padStart(2, '0');

/** Hours, minutes and seconds; more than a day stays in hours, and nothing is less than no time. */
export function countdownText(seconds: number): string {
  const left = Math.max(seconds, 0);
  return [left / 3600, (left / 60) % 60, left % 60].map(twoDigits).join(':');
}
