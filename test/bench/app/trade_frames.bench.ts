/*
 * Measures how many frames per second the quick trade draws on a slowed-down processor while a
 * snapshot and 1,000 updates of its book arrive.
 */
import { createBookFrames } from './book_frames';
import { openTrade } from './open_trade';

async function main() {
  const { instrumentId, tools, replay, close } = await openTrade();
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const frameRate = await replay(createBookFrames(instrumentId, 1000), 100);
  await close();
  console.log(
    `quick trade, 1,000 updates of its book in ten seconds: ${frameRate.toFixed(0)} frames per second (limit 50)`,
  );
}

void main();
