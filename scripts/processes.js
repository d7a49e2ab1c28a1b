const { spawn } = require('node:child_process');
const path = require('node:path');

const root = path.join(__dirname, '..');

/** The program of an installed package, to be run by this Node. */
const bin = (name) => path.join(root, 'node_modules', '.bin', name);

const running = new Set();

/** Starts a program in the project's folder; it ends with this process at the latest. */
function start(command, args, options = {}) {
  const child = spawn(command, args, {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    detached: true,
    ...options,
  });
  running.add(child);
  child.on('exit', () => running.delete(child));
  return child;
}

// Each program leads a group of its own, so that what it started ends with it.
function stopAll() {
  for (const child of running) {
    try {
      process.kill(-child.pid, 'SIGTERM');
    } catch {
      // it has ended by itself
    }
  }
}

process.on('exit', stopAll);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(130));

/** Settles with the exit code. */
const ended = (child) => new Promise((done) => child.on('exit', (code) => done(code ?? 1)));

/** Installs the packages where that has not happened, or not since the lock file changed. */
async function install() {
  const { existsSync, statSync } = require('node:fs');
  const mark = path.join(root, 'node_modules', '.package-lock.json');
  const lock = path.join(root, 'package-lock.json');
  if (existsSync(mark) && statSync(mark).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing the packages …');
  const code = await ended(start('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']));
  if (code) process.exit(code);
}

module.exports = { root, bin, start, stopAll, ended, install };
