import { bookFrames } from './book_frames';
import { openTrade } from './open_trade';

const SECONDS = 10;
const PER_SECOND = 10;

async function main() {
  const { instrumentId, tools, replay, close } = await openTrade();
  const books = [0, 1, 2].map((more) => bookFrames(instrumentId + more, SECONDS * PER_SECOND));
  const frames = Array.from({ length: SECONDS * PER_SECOND }, (_, index) =>
    books.flatMap((book) => book.slice(index, index + 1)),
  ).flat();

  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const busy = async () => {
    const { metrics } = await tools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0;
  };
  const before = await busy();
  await replay(frames, books.length * PER_SECOND);
  const share = (100 * ((await busy()) - before)) / SECONDS;
  await close();
  console.log(
    `three books, each updated ${PER_SECOND} times a second: ${share.toFixed(1)} % of the thread (limit 5 %)`,
  );
}

void main();
