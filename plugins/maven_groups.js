/**
 * Lets the Maven repositories of Singular and Sumsub provide only these companies' own libraries. Otherwise, Gradle would
 * search them for all libraries, and they could replace any of them. Applies to each repository, whoever adds it: their
 * packages also add them to all Gradle projects.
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
