import { mkdirSync } from 'node:fs';
import { type App, openApp } from './support/open_app';

let app: App;

test.each([320, 375, 430])(
  'the whole kit draws at %i points, and leaves a picture to look at',
  async (width) => {
    app = await openApp({ frozen: true, width, query: '?gallery' });
    await app.shown('Buttons');
    await app.shown('Bitcoin');
    // sizes are those of the phone that it was opened on; the picture shows all of it
    await app.page.setViewportSize({ width, height: await app.page.evaluate(contentHeight) });
    await app.shown('What nothing opens yet');
    mkdirSync('test/pictures', { recursive: true });
    await app.page.screenshot({ path: `test/pictures/gallery_${width}.png`, scale: 'css' });
    // what the eye takes from an arrow, a colour or a number in motion is said as well
    for (const name of [
      /^Bitcoin .* Up 2\.35%$/,
      /^Bitcoin .* Down 1\.50%$/,
      'Sell 128,450.5',
      'Buy 128,449.5',
    ])
      await app.page.getByRole('button', { name, exact: true }).waitFor();
  },
);

/** Of what scrolls in the page. */
const contentHeight = () =>
  Math.max(...[...document.querySelectorAll('div')].map(({ scrollHeight }) => scrollHeight));
