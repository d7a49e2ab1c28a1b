/*
 * Answers browser requests for a few fixed pages and for uploaded images. `serveWebSite` looks for
 * a page first, then for a picture, and otherwise replies with 404. Pictures are kept as data URLs
 * in a map that belongs to the world, and are decoded when they are requested.
 */
import type { ServerResponse } from 'node:http';
import { getRecords } from '../records';
import type { World } from '../types';

/** Returns the images that users have uploaded, as data URLs by file name. */
export const getImages = (world: World) => getRecords(world, 'pictures', () => new Map<string, string>());

/** Returns the address at which clients reach the exchange. */
export const getOrigin = ({ config }: World) => new URL(config.products[0]?.iconMobile ?? '').origin;

/**
 * Checks only the start of the data URL. The type must consist of word characters: "image/png"
 * passes, but "image/svg+xml" doesn't.
 */
export const isImage = (file: unknown): file is string => /^data:image\/\w+;base64,/.test(String(file));

/** Serves uploaded images, and the web pages that the app opens or that emails link to. */
export function serveWebSite(world: World, path: string, response: ServerResponse) {
  // The query is cut off for the lookup only. The password page reads `email` and `code` from it
  // in the browser.
  const content = PAGES[path.replace(/\?.*/, '')];
  if (content) return response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(content);
  // The name ends at the first character that isn't a word character, so "/web/pictures/ab12.png"
  // looks up "ab12".
  const name = /^\/web\/pictures\/(\w+)/.exec(path)?.[1] ?? '';
  // An unknown name and a data URL without content both leave `data` undefined, which leads to the
  // 404.
  const [, type, data] = /^data:(image\/\w+);base64,(.+)$/.exec(getImages(world).get(name) ?? '') ?? [];
  if (!data) return response.writeHead(404).end();
  return response.writeHead(200, { 'content-type': type }).end(Buffer.from(data, 'base64'));
}

/**
 * Must be defined above `PAGES`, which calls it while the module loads.
 */
const createPage = (title: string, content: string) =>
  `<!doctype html><meta name="viewport" content="width=device-width"><title>${title}</title>
<body style="font:16px/1.5 sans-serif;max-width:22rem;margin:15vh auto;padding:0 1rem"><h1>${title}</h1>${content}`;

const PAGES: Record<string, string> = {
  '/web/two-factor': createPage(
    'Two-factor authentication is off',
    '<p>Go back to the app and sign in with your password. You can turn it on again in the settings.</p>',
  ),
  '/web/password': createPage(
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
