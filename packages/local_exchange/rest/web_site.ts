import type { ServerResponse } from 'node:http';
import { records } from '../records';
import type { World } from '../types';

/** As data URLs, by their names on the web site. */
export const pictures = (world: World) => records(world, 'pictures', () => new Map<string, string>());

/** Where the exchange can be reached. */
export const originOf = ({ config }: World) => new URL(config.products[0]?.iconMobile ?? '').origin;

export const isPicture = (file: unknown): file is string => /^data:image\/\w+;base64,/.test(String(file));

/** The little of the exchange's web site that the app and the mails lead to. */
export function answerWebSite(world: World, path: string, response: ServerResponse) {
  const page = PAGES[path.replace(/\?.*/, '')];
  if (page) return response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(page);
  const name = /^\/web\/pictures\/(\w+)/.exec(path)?.[1] ?? '';
  const [, type, data] = /^data:(image\/\w+);base64,(.+)$/.exec(pictures(world).get(name) ?? '') ?? [];
  if (!data) return response.writeHead(404).end();
  return response.writeHead(200, { 'content-type': type }).end(Buffer.from(data, 'base64'));
}

const page = (title: string, content: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.5 sans-serif;max-width:22rem;margin:15vh auto;padding:0 1rem"><h1>${title}</h1>${content}`;

const PAGES: Record<string, string> = {
  '/web/two-factor': page(
    'Two-factor authentication is off',
    '<p>Go back to the app and sign in with your password. You can turn it on again in the settings.</p>',
  ),
  '/web/password': page(
    'Choose a new password',
    `<form><input name="password" type="password" minlength="8" required autofocus aria-label="New password">
<button>Save</button></form><p role="status"></p>
<script>
document.forms[0].onsubmit = async (event) => {
  event.preventDefault()
  const { email, code } = Object.fromEntries(new URLSearchParams(location.search))
  const body = JSON.stringify({ email, code, password: event.target.password.value })
  const reply = await fetch('/v1/auth/set-new-password', { method: 'POST', body })
  document.querySelector('p').textContent = reply.ok ? 'Saved. Go back to the app and sign in.' : (await reply.json()).error
}
</script>`,
  ),
};
