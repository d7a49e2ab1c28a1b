const { createServer } = require('node:net');

const placeholder = createServer((socket) => socket.destroy()).unref();
let port;

/**
 * Finds a free port for the local exchange of one test file. The app reads the exchange's address when its modules
 * load, long before the exchange starts. Until then, a placeholder server keeps other processes from taking the port.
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
