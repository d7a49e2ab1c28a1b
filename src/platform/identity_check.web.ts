import { openDialog } from './browser_dialog';
import { settings } from './settings';
import { touchGuard } from './touch_guard';

export interface IdentityCheck {
  token: string;
  renewToken(): Promise<string>;
  onStatus(previous: string, current: string): void;
  onLog(message: string): void;
}

const FULL =
  'inset:0;width:100%;height:100%;max-width:none;max-height:none;box-sizing:border-box;border:0;padding:72px 24px;text-align:center;font:17px/1.5 system-ui,sans-serif';
const BUTTON =
  'display:block;width:100%;min-height:52px;margin-top:12px;border:0;border-radius:12px;background:#e7ecf3;color:#10122f;font:inherit;cursor:pointer';

/** Content of the simulated identity check. Each button ends the check with a different status. */
const CONTENT = `<h1>Identity check</h1>
<p>On a phone, documents are photographed here.</p>
<p role="status"></p>
<button style="${BUTTON}" value="ActionCompleted">Documents accepted</button>
<button style="${BUTTON}" value="FinallyRejected">Documents declined</button>
<button style="${BUTTON}" value="Incomplete">Close the check</button>`;

const report = (token: string) =>
  fetch(`${settings.API_URL}v1/identity-check`, {
    method: 'POST',
    body: JSON.stringify({ token }),
    signal: AbortSignal.timeout(30_000),
  });

/**
 * Reports to the local exchange that the user's identity documents were accepted. If the token has expired, retries
 * with a new token.
 */
async function complete({ token, renewToken }: IdentityCheck) {
  let reply = await report(token);
  if (reply.status === 401) reply = await report(await renewToken());
  if (!reply.ok) throw new Error(`The exchange responded with status ${reply.status}`);
}

/** Opens a full-screen dialog that simulates the identity-verification service in browsers. */
export function openIdentityCheck(check: IdentityCheck): Promise<{ status: string }> {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = FULL;
  dialog.setAttribute('aria-label', 'Identity check');
  dialog.innerHTML = CONTENT;

  return new Promise((done) => {
    openDialog(dialog, async ({ value: status }) => {
      try {
        if (status === 'ActionCompleted') await complete(check);
        check.onStatus('Ready', status);
        dialog.remove();
        touchGuard.protectNewContent();
        done({ status });
      } catch (error) {
        check.onLog(String(error));
        const message = dialog.querySelector('[role=status]');
        if (message) message.textContent = 'That did not work. Please try again.';
      }
    });
  });
}
