/** A document around an HTML text: as wide as the phone, without zoom. */
export const htmlPage = (html: string, css = '') => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, user-scalable=no">
<style>${css}</style>
${html}`;
