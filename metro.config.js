const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const buildEnvironment = require('./scripts/buildEnvironment');
const { ownNames, resolveDirectly } = require('./scripts/bundler/directImports');
const layLicences = require('./scripts/bundler/layLicences');
const slimStandIn = require('./scripts/bundler/slimLibraries');
const splitForBrowser = require('./scripts/bundler/splitForBrowser');

const environment = buildEnvironment();
process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT = environment;

const config = getDefaultConfig(__dirname);
// Cached files are kept for all checkouts on a machine. They depend on the environment, which is compiled in, and on
// what Babel is taught here.
const taught = createHash('sha256').update(JSON.stringify(ownNames));
for (const file of ['babel.config.js', 'scripts/bundler/directImports.js'])
  taught.update(readFileSync(`${__dirname}/${file}`));
config.cacheVersion = `${config.cacheVersion ?? ''} ${environment} ${taught.digest('hex')}`;
config.resolver.assetExts.push('woff2');

// An app only reads and writes GraphQL's language; most of the package is for servers.
const everywhere = new Map([['graphql', 'graphql/language']]);
// Its own entry point runs a hundred modules at the start, filters and gradients too.
const onPhones = new Map([...everywhere, ['react-native-svg', require.resolve('./scripts/bundler/slim/svg')]]);
const inBuiltPage = new Map([
  ...everywhere,
  [config.transformer.asyncRequireModulePath, require.resolve('./scripts/bundler/importLate')],
]);
config.resolver.resolveRequest = (context, name, platform) => {
  const isBuiltPage = platform === 'web' && !context.dev;
  // What the benchmarks compare with has its libraries whole.
  const standIn = isBuiltPage && !process.env.WHOLE_LIBRARIES && slimStandIn(name, context.originModulePath);
  const others = platform === 'web' ? everywhere : onPhones;
  const replacement = standIn || (isBuiltPage ? inBuiltPage : others).get(name);
  return resolveDirectly(replacement ?? name, (path) => context.resolveRequest(context, path, platform));
};

// A module runs when one of its names is first used, not when it is imported. `import whole from` and `import * as` run
// it at once, though: what is large and may never be needed, as most languages, waits in a function with `require`.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.serializer.customSerializer = layLicences(splitForBrowser(config.serializer.customSerializer));
module.exports = config;
