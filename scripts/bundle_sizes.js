const { readdirSync, readFileSync, statSync } = require('node:fs');
const path = require('node:path');
const { gzipSync } = require('node:zlib');
const { root } = require('./processes');

const filesBelow = (folder) =>
  readdirSync(path.join(root, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath ?? entry.path, entry.name));

const megabytes = (bytes) => `${(bytes / 1_000_000).toFixed(2)} MB`;

/** What the browser fetches before the first screen: the scripts that the page itself names. */
function browserLine() {
  const page = readFileSync(path.join(root, 'dist/web/index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, src]) =>
    path.join(root, 'dist/web', src),
  );
  const bytes = scripts.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0);
  return `browser, code before the first screen: ${Math.round(bytes / 1000)} KB gzipped (limit 700 KB)`;
}

function phoneLine(platform) {
  const bundles = filesBelow(`dist/${platform}`).filter((file) => file.endsWith('.hbc'));
  const bytes = bundles.reduce((sum, file) => sum + statSync(file).size, 0);
  return `${platform}, bytecode: ${megabytes(bytes)} (limit 6 MB)`;
}

const bundleSizes = () => [browserLine(), phoneLine('android'), phoneLine('ios')];

module.exports = { bundleSizes };
