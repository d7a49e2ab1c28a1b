import { bookFrames } from './book_frames';
import { feed, openTrade, watchThread } from './open_trade';

const SECONDS = 10;
const PER_SECOND = 10;

async function main() {
  const { instrumentId, page, tools, close } = await openTrade();
  const books = [0, 1, 2].map((more) => bookFrames(instrumentId + more, SECONDS * PER_SECOND));
  const frames = Array.from({ length: SECONDS * PER_SECOND }, (_, index) =>
    books.flatMap((book) => book.slice(index, index + 1)),
  ).flat();

  const busy = await watchThread(tools);
  const before = await busy();
  await page.evaluate(feed, { frames, pause: 1000 / (books.length * PER_SECOND) });
  const share = ((await busy()) - before) / (10 * SECONDS);
  await close();
  console.log(
    `three books, each updated ${PER_SECOND} times a second: ${share.toFixed(1)} % of the thread (limit 5 %)`,
  );
}

void main();
