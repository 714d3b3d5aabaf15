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
// Cached files are kept for all checkouts on a machine. They depend on the environment, which is compiled in, and on
// the settings of our Babel plugins.
const babelSettingsHash = createHash('sha256').update(JSON.stringify(renamedExports));
for (const file of ['babel.config.js', 'scripts/bundler/directImports.js'])
  babelSettingsHash.update(readFileSync(`${__dirname}/${file}`));
config.cacheVersion = `${config.cacheVersion ?? ''} ${environment} ${babelSettingsHash.digest('hex')}`;
config.resolver.assetExts.push('woff2');

// An app only reads and writes GraphQL's language; most of the package is for servers.
const sharedReplacements = new Map([['graphql', 'graphql/language']]);
// Its own entry point runs a hundred modules at the start, filters and gradients too.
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
  // What the benchmarks compare with has its libraries whole.
  const slimReplacement =
    isBuiltPage && !process.env.WHOLE_LIBRARIES && getSlimReplacement(name, context.originModulePath);
  const replacements = platform === 'web' ? sharedReplacements : phoneReplacements;
  const replacement = slimReplacement || (isBuiltPage ? webBuildReplacements : replacements).get(name);
  return resolveDirectImport(replacement ?? name, (path) => context.resolveRequest(context, path, platform));
};

// A module runs when one of its names is first used, not when it is imported. `import whole from` and `import * as` run
// it at once, though: what is large and may never be needed, as most languages, waits in a function with `require`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.serializer.customSerializer = addLicenceFile(splitWebBundle(config.serializer.customSerializer));
module.exports = config;
