/** A browser counts as an iPhone, and with `?os=android` in the page's address as an Android phone. */
const isAndroid = new URLSearchParams(globalThis.location?.search).get('os') === 'android';

export const platformOS = {
  isIOS: !isAndroid,
  isAndroid,
  version: '0' as string | number,
};
