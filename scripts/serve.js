/**
 * Serves the app's source code to browser tests, so that they need no build. Run the tests with
 * APP_SERVER=http://127.0.0.1:8090.
 */
const { bin, start, waitForExit } = require('./processes');
const { exportEnv } = require('./bundles');

const args = ['start', '--web', '--offline', '--no-dev', '--port', process.env.PORT || '8090'];
void waitForExit(start(bin('expo'), args, { env: { ...process.env, ...exportEnv('web') } })).then(
  process.exit,
);
