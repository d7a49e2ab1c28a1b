/**
 * Makes Gradle create the app's bundle in every build. By default, Gradle keeps the previous bundle if only settings in
 * `.env` have changed. A build for customers could then contain the bundle of a test build.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

const RULE = `
tasks.withType(com.facebook.react.tasks.BundleHermesCTask).configureEach { task ->
  task.outputs.upToDateWhen { false }
}
`;

module.exports = (config) =>
  withAppBuildGradle(config, (c) => {
    if (!c.modResults.contents.includes(RULE)) c.modResults.contents += RULE;
    return c;
  });
