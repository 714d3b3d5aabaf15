const { getDefaultConfig } = require('expo/metro-config');
const buildEnvironment = require('./scripts/buildEnvironment');

const environment = buildEnvironment();
process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT = environment;

const config = getDefaultConfig(__dirname);
// The environment is compiled in, so builds for two environments must not share cached files.
config.cacheVersion = `${config.cacheVersion ?? ''} ${environment}`;
config.resolver.assetExts.push('woff2');
// An app only reads and writes GraphQL's language; most of the package is for servers.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'graphql' ? 'graphql/language' : name, platform);
module.exports = config;
