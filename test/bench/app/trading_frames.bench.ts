import { openApp } from '../../browser/support/open_app';
import { openMarket } from '../../browser/support/open_market';
import { signIn } from '../../browser/support/sign_in';
import { bookFrames } from './book_frames';
import { keepSocket, play } from './open_trade';

const PER_SECOND = 10;
const SECONDS = 10;
const BITCOIN = 1;

async function main() {
  const app = await openApp({ frozen: true });
  const { page } = app;
  await signIn(app, 'ethan');
  await openMarket(app, 'Bitcoin');
  await page.evaluate(keepSocket);
  await page.getByRole('tab', { name: 'Recent' }).click(); // asks for trades, and so tells which socket it is
  await page.getByRole('tab', { name: 'Book' }).click();
  await page
    .getByRole('button', { name: /^Buy 128,3/ })
    .first()
    .waitFor();

  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const frames = bookFrames(BITCOIN, SECONDS * PER_SECOND);
  const pictures = await page.evaluate(play, { frames, perSecond: PER_SECOND });
  await app.close();
  console.log(
    `trading screen, its book open and changed ${PER_SECOND} times a second: ${pictures.toFixed(0)} pictures a second (limit 50)`,
  );
}

void main();
