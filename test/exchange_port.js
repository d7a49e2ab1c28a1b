const { createServer } = require('node:net');

const placeholder = createServer((socket) => socket.destroy()).unref();
let port;

/**
 * Reserves a port for the local exchange of one test file, because the app reads the exchange's address before the
 * exchange starts.
 */
exports.reservePort = () =>
  new Promise((resolve, reject) => {
    placeholder.once('error', reject);
    placeholder.listen(0, '127.0.0.1', () => {
      port = placeholder.address().port;
      resolve(port);
    });
  });

/** Releases the reserved port, so that the exchange can use it, and returns the port. */
exports.releasePort = () => new Promise((resolve) => placeholder.close(() => resolve(port)));
