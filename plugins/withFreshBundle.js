const { withAppBuildGradle } = require('expo/config-plugins');

const ALWAYS_BUNDLE = `
tasks.matching { it.name ==~ /createBundle.*JsAndAssets/ }.configureEach {
    outputs.upToDateWhen { false }
}
`;

/**
 * Gradle bundles a release anew only when a source file has changed. It knows nothing of the
 * settings, and would ship those of the build before.
 */
module.exports = config =>
  withAppBuildGradle(config, project => {
    const gradle = project.modResults;
    if (!gradle.contents.includes(ALWAYS_BUNDLE)) gradle.contents += ALWAYS_BUNDLE;
    return project;
  });
