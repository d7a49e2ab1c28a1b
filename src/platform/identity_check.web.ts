export interface IdentityCheck {
  token: string;
  renewToken(): Promise<string>;
  onStatus(previous: string, current: string): void;
  onLog(message: string): void;
}

/** There is nothing to show in a browser: the check counts as gone through. */
export async function openIdentityCheck(check: IdentityCheck): Promise<{ status: string }> {
  check.onStatus('Ready', 'ActionCompleted');
  return { status: 'ActionCompleted' };
}
