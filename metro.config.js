const { getDefaultConfig } = require('expo/metro-config');
const buildEnvironment = require('./scripts/buildEnvironment');

const environment = buildEnvironment();
process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT = environment;

const config = getDefaultConfig(__dirname);
// The environment is compiled in, so builds for two environments must not share cached files.
config.cacheVersion = `${config.cacheVersion ?? ''} ${environment}`;
config.resolver.assetExts.push('woff2');
module.exports = config;
