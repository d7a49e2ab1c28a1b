const { readdirSync, readFileSync, statSync } = require('node:fs');
const path = require('node:path');
const { gzipSync } = require('node:zlib');
const { root, start, waitForExit } = require('./processes');

const listFiles = (folder) =>
  readdirSync(path.join(root, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath ?? entry.path, entry.name));

const formatMegabytes = (bytes) => `${(bytes / 1_000_000).toFixed(2)} MB`;

/** Returns the size of the JavaScript files that a browser loads before it shows the first screen. */
function measureBrowserCode() {
  const page = readFileSync(path.join(root, 'dist/web/index.html'), 'utf8');
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, src]) =>
    path.join(root, 'dist/web', src),
  );
  const bytes = scripts.reduce((sum, file) => sum + gzipSync(readFileSync(file)).length, 0);
  return `browser, code before the first screen: ${Math.round(bytes / 1000)} KB gzipped (limit 700 KB)`;
}

/** Paths of the Hermes compiler, by operating system. */
const COMPILERS = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/**
 * Compiles the app's code to bytecode, as a phone build does, and returns its size. This doesn't include the debug
 * information, which is in a separate source map.
 */
async function measurePhoneCode(platform) {
  const code = listFiles(`dist/${platform}`).find((file) => file.endsWith('.js'));
  const bytecode = `${code}.hbc`;
  const packageFile = require.resolve('hermes-compiler/package.json');
  const compiler = path.join(path.dirname(packageFile), 'hermesc', COMPILERS[process.platform]);
  const args = ['-O', '-w', '-emit-binary', '-output-source-map', '-out', bytecode, code];
  if (await waitForExit(start(compiler, args)))
    throw new Error(`The code for ${platform} can't be compiled.`);
  return `${platform}, bytecode: ${formatMegabytes(statSync(bytecode).size)} (limit 7.5 MB)`;
}

const bundleSizes = () =>
  Promise.all([measureBrowserCode(), measurePhoneCode('android'), measurePhoneCode('ios')]);

if (require.main === module) void bundleSizes().then((lines) => console.log(lines.join('\n')));

module.exports = { bundleSizes };
