// Prints the project's figures: every file of test/bench in a process of its own, one after the other.
const { readdirSync } = require('node:fs');
const path = require('node:path');
const { root, bin, start, ended, install } = require('./processes');

async function main() {
  await install();
  const wanted = process.argv[2] ?? '';
  const files = readdirSync(path.join(root, 'test/bench')).filter((name) => name.endsWith('.bench.ts'));
  let worst = 0;
  for (const name of files.filter((file) => file.includes(wanted))) {
    worst = Math.max(worst, await ended(start(bin('tsx'), [path.join('test/bench', name)])));
  }
  process.exit(worst);
}

main();
