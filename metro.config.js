const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const buildEnvironment = require('./scripts/buildEnvironment');
const { renamedExports, resolveDirectImport } = require('./scripts/bundler/directImports');
const addLicenceFile = require('./scripts/bundler/addLicenceFile');
const getSlimReplacement = require('./scripts/bundler/slimLibraries');
const splitWebBundle = require('./scripts/bundler/splitWebBundle');

const environment = buildEnvironment();
process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT = environment;

const config = getDefaultConfig(__dirname);
// All checkouts on a machine share the cache, so its version depends on the environment, which is compiled in, and on
// the settings of our Babel plugins.
const babelSettingsHash = createHash('sha256').update(JSON.stringify(renamedExports));
for (const file of ['babel.config.js', 'scripts/bundler/directImports.js'])
  babelSettingsHash.update(readFileSync(`${__dirname}/${file}`));
config.cacheVersion = `${config.cacheVersion ?? ''} ${environment} ${babelSettingsHash.digest('hex')}`;
config.resolver.assetExts.push('woff2');

// The app only parses and prints GraphQL documents. Most of the package is for servers.
const sharedReplacements = new Map([['graphql', 'graphql/language']]);
// The entry point of react-native-svg runs a hundred modules at startup, including filters and gradients.
const phoneReplacements = new Map([
  ...sharedReplacements,
  ['react-native-svg', require.resolve('./scripts/bundler/slim/svg')],
]);
const webBuildReplacements = new Map([
  ...sharedReplacements,
  [config.transformer.asyncRequireModulePath, require.resolve('./scripts/bundler/importLazily')],
]);
config.resolver.resolveRequest = (context, name, platform) => {
  const isBuiltPage = platform === 'web' && !context.dev;
  // The apps that the benchmarks compare with use the complete libraries.
  const slimReplacement =
    isBuiltPage && !process.env.WHOLE_LIBRARIES && getSlimReplacement(name, context.originModulePath);
  const replacements = platform === 'web' ? sharedReplacements : phoneReplacements;
  const replacement = slimReplacement || (isBuiltPage ? webBuildReplacements : replacements).get(name);
  return resolveDirectImport(replacement ?? name, (path) => context.resolveRequest(context, path, platform));
};

// Runs a module when one of its names is first used, not when it is imported. `import whole from` and `import * as`
// still run it immediately, so large modules that may never be needed, such as most languages, are loaded with
// `require` inside a function.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.serializer.customSerializer = addLicenceFile(splitWebBundle(config.serializer.customSerializer));
module.exports = config;
