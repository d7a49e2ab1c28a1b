const { spawn } = require('node:child_process');
const path = require('node:path');

const root = path.join(__dirname, '..');

/** Returns the path of a program that an npm package has installed. */
const bin = (name) => path.join(root, 'node_modules', '.bin', name);

const running = new Set();

/** Starts a program in the project's folder. The program is stopped when this process ends. */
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

// Stops all started programs. Each has its own process group, so that its child processes are stopped as well.
function stopAll() {
  for (const child of running) {
    try {
      process.kill(-child.pid, 'SIGTERM');
    } catch {
      // Ignore the error: the program has already exited.
    }
  }
}

process.on('exit', stopAll);
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(130));

/** Waits until a program has ended, and resolves with its exit code. */
const waitForExit = (child) => new Promise((done) => child.on('exit', (code) => done(code ?? 1)));

/** Installs the npm packages if they are missing or older than the lock file. */
async function install() {
  const { existsSync, statSync } = require('node:fs');
  const installedLock = path.join(root, 'node_modules', '.package-lock.json');
  const lock = path.join(root, 'package-lock.json');
  if (existsSync(installedLock) && statSync(installedLock).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing the packages …');
  const code = await waitForExit(start('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']));
  if (code) process.exit(code);
}

module.exports = { root, bin, start, stopAll, waitForExit, install };
