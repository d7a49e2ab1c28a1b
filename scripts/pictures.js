/**
 * Takes a screenshot of every screen on each phone model in test/phone/models.ts, or only on the model that is named on
 * the command line.
 */
const { bundle } = require('./bundles');
const { bin, start, waitForExit, install } = require('./processes');

const PHONES = process.argv[2]
  ? [process.argv[2]]
  : ['android', 'ios', 'small_iphone', 'zoomed_iphone', 'large_texts'];

async function takeScreenshots(phone) {
  const args = ['test/phone/open_every_route.ts', phone, '--pictures'];
  const code = await waitForExit(start(bin('tsx'), args, { stdio: ['ignore', 'ignore', 'inherit'] }));
  if (code) process.exit(code);
  console.log(`test/pictures/${phone}`);
}

async function main() {
  await install();
  await Promise.all(['android', 'ios'].map(bundle));
  await Promise.all(PHONES.map(takeScreenshots));
}

void main();
