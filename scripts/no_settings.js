const { readFileSync } = require('node:fs');
const path = require('node:path');
const { parseEnv } = require('node:util');

/** Every build setting, empty. Tests and figures start from here, whatever an operator has filled in. */
module.exports = parseEnv(readFileSync(path.join(__dirname, '..', '.env.example'), 'utf8'));
