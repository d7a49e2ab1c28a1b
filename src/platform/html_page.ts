/** Wraps HTML in a document that is as wide as the phone and can't be zoomed. */
export const htmlPage = (html: string, css = '') => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, user-scalable=no">
<style>${css}</style>
${html}`;
