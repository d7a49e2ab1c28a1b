export { servedFlags as remoteFlags } from './served_flags';
