import { Buffer } from 'buffer';

type Invitation = { promoCode?: string; affiliateTag?: string };

const READABLE = /^[\x21-\x7e]+$/;

/**
 * Returns the promotion code of an invitation link, or the affiliate tag that is encoded at the end of its path.
 * Returns null if the link isn't a valid URL.
 */
export function parseLink(link: string): Invitation | null {
  let url: URL;
  try {
    url = new URL(link);
  } catch {
    return null;
  }
  const promoCode = url.searchParams.get('promoCode');
  if (promoCode) return { promoCode };
  const piece = (url.pathname.split('/').at(-1) ?? '').replaceAll('%3D', '=');
  const affiliateTag = Buffer.from(piece, 'base64').toString();
  const isTag =
    READABLE.test(affiliateTag) && sameBase64(Buffer.from(affiliateTag).toString('base64'), piece);
  return isTag ? { affiliateTag } : {};
}

/** Compares Base64 strings without their padding, which some links leave out. */
const sameBase64 = (a: string, b: string) => a.replace(/=+$/, '') === b.replace(/=+$/, '');
