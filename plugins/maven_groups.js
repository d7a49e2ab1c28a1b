/**
 * Limits the Maven repositories of Singular and Sumsub to the libraries of these two companies. Otherwise, Gradle would
 * accept any library from them. The limit also applies where the companies' packages add the repositories themselves.
 */
const { withProjectBuildGradle } = require('expo/config-plugins');

const GROUPS = `
allprojects {
  repositories.withType(MavenArtifactRepository).configureEach { repository ->
    if (repository.url.host == 'maven.singular.net') repository.content { includeGroupByRegex 'com\\\\.singular\\\\..*' }
    if (repository.url.host == 'maven.sumsub.com') repository.content { includeGroupByRegex 'com\\\\.sumsub\\\\..*' }
  }
}
`;

module.exports = (config) =>
  withProjectBuildGradle(config, (c) => {
    if (!c.modResults.contents.includes(GROUPS)) c.modResults.contents += GROUPS;
    return c;
  });
