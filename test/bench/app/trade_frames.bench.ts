import { bookFrames } from './book_frames';
import { openTrade } from './open_trade';

async function main() {
  const { instrumentId, tools, replay, close } = await openTrade();
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const pictures = await replay(bookFrames(instrumentId, 1000), 100);
  await close();
  console.log(
    `quick trade, 1,000 updates of its book in ten seconds: ${pictures.toFixed(0)} pictures a second (limit 50)`,
  );
}

void main();
