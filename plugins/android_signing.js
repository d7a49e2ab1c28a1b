/**
 * Adds QOVA's signing key to the generated Android project. Gradle reads the key from environment variables, so that no
 * file contains a secret. Without a key, release builds fail.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

const KEY = `        release {
            if (System.getenv('ANDROID_KEYSTORE')) storeFile file(System.getenv('ANDROID_KEYSTORE'))
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }
`;

function signRelease(gradle) {
  // Returns `build.gradle` unchanged if it already contains the signing configuration.
  if (gradle.includes(KEY)) return gradle;
  const signed = gradle
    .replace(/(signingConfigs \{\n)/, `$1${KEY}`)
    .replace(/(buildTypes \{[\s\S]*?\n {8}release \{[^}]*?signingConfig signingConfigs\.)debug/, '$1release');
  if (!signed.includes(KEY) || !signed.includes('signingConfig signingConfigs.release'))
    throw new Error('The generated build.gradle looks different: mend plugins/android_signing.js');
  return signed;
}

module.exports = (config) =>
  withAppBuildGradle(config, (c) => {
    c.modResults.contents = signRelease(c.modResults.contents);
    return c;
  });
