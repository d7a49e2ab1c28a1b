// The native projects are generated, so the operator's key for release builds is named here. Gradle reads it from the
// environment: no secret lies in a file, and without a key it refuses to build a release.
const { withAppBuildGradle } = require('expo/config-plugins');

const KEY = `        release {
            if (System.getenv('ANDROID_KEYSTORE')) storeFile file(System.getenv('ANDROID_KEYSTORE'))
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }
`;

function signRelease(gradle) {
  if (gradle.includes(KEY)) return gradle; // generated before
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
