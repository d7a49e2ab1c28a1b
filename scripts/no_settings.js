const { readFileSync } = require('node:fs');
const path = require('node:path');
const { parseEnv } = require('node:util');

/** All build settings with empty values. Tests and benchmarks use them instead of the settings in `.env`. */
module.exports = parseEnv(readFileSync(path.join(__dirname, '..', '.env.example'), 'utf8'));
