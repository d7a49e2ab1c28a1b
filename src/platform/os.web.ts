/** In browsers, the app behaves as on an iPhone, or as on an Android phone if the page's URL contains `?os=android`. */
const isAndroid = new URLSearchParams(globalThis.location?.search).get('os') === 'android';

export const platformOS = {
  isIOS: !isAndroid,
  isAndroid,
  version: '0' as string | number,
};
