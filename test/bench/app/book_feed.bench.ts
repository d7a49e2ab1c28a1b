/*
 * Replays the messages of three order books and prints the share of the page's main thread that
 * they take.
 */
import { createBookFrames } from './book_frames';
import { createThreadTimer, openTrade, sendFrames } from './open_trade';

const SECONDS = 10;
const PER_SECOND = 10;

async function main() {
  const { instrumentId, page, tools, close } = await openTrade();
  const books = [0, 1, 2].map((more) => createBookFrames(instrumentId + more, SECONDS * PER_SECOND));
  // Interleaves the books: first their three snapshots, then 99 rounds of updates.
  const frames = Array.from({ length: SECONDS * PER_SECOND }, (_, index) =>
    books.flatMap((book) => book.slice(index, index + 1)),
  ).flat();

  const getThreadTime = await createThreadTimer(tools);
  const before = await getThreadTime();
  await page.evaluate(sendFrames, { frames, pause: 1000 / (books.length * PER_SECOND) });
  // In percent: 500 ms of 10 s gives 500 / 100 = 5.
  const share = ((await getThreadTime()) - before) / (10 * SECONDS);
  await close();
  console.log(
    `three books, each updated ${PER_SECOND} times a second: ${share.toFixed(1)} % of the thread (limit 5 %)`,
  );
}

void main();
