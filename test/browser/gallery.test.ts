import { mkdirSync } from 'node:fs';
import { type App, openApp } from './support/open_app';

let app: App;
afterEach(() => app.close());

test.each([320, 375, 430])(
  'the whole kit draws at %i points, and leaves a picture to look at',
  async (width) => {
    app = await openApp({ frozen: true, width, height: 10_000, query: '?gallery' });
    await app.shown('Buttons');
    await app.shown('Bitcoin');
    mkdirSync('test/pictures', { recursive: true });
    await app.page.screenshot({ path: `test/pictures/gallery_${width}.png`, scale: 'css' });
    expect(app.faults).toEqual([]);
  },
);
