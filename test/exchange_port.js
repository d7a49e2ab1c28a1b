const { createServer } = require('node:net');

const placeholder = createServer((socket) => socket.destroy()).unref();
let port;

/**
 * Finds a free port for the local exchange of one test file. The app reads the exchange's address while its modules
 * load, which is long before the exchange starts. A placeholder holds the port until then, so that no other process
 * can take it.
 */
exports.reservePort = () =>
  new Promise((resolve, reject) => {
    placeholder.once('error', reject);
    placeholder.listen(0, '127.0.0.1', () => {
      port = placeholder.address().port;
      resolve(port);
    });
  });

/** Frees the port for the exchange and returns it. */
exports.releasePort = () => new Promise((resolve) => placeholder.close(() => resolve(port)));
