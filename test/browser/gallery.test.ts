import { mkdirSync } from 'node:fs';
import { type App, openApp } from './support/open_app';

let app: App;

test.each([320, 375, 430])(
  'draws all components of the UI kit at a width of %i points, and saves a screenshot',
  async (width) => {
    app = await openApp({ frozen: true, width, query: '?gallery' });
    await app.waitForText('Buttons');
    await app.waitForText('Bitcoin');
    // Enlarges the window so that the whole page fits into the screenshot. The components keep the sizes that they have
    // calculated for the original window.
    await app.page.setViewportSize({ width, height: await app.page.evaluate(contentHeight) });
    await app.waitForText('Not used by any screen yet');
    mkdirSync('test/pictures', { recursive: true });
    await app.page.screenshot({ path: `test/pictures/gallery_${width}.png`, scale: 'css' });
    // Screen readers must announce information that is only visible as an arrow or a colour.
    for (const name of [
      /^Bitcoin .* Up 2\.35%$/,
      /^Bitcoin .* Down 1\.50%$/,
      'Sell 128,450.5',
      'Buy 128,449.5',
    ])
      await app.page.getByRole('button', { name, exact: true }).waitFor();
  },
);

/** Returns the height of the page's scrollable content. */
const contentHeight = () =>
  Math.max(...[...document.querySelectorAll('div')].map(({ scrollHeight }) => scrollHeight));
