const { getDefaultConfig } = require('expo/metro-config');

const environments = ['development', 'uat', 'staging', 'production'];
const environment = process.env.BUILD_ENVIRONMENT || 'development';
if (!environments.includes(environment))
  throw new Error(`BUILD_ENVIRONMENT is "${environment}", but may only be one of: ${environments.join(', ')}`);
process.env.EXPO_PUBLIC_BUILD_ENVIRONMENT = environment;

const config = getDefaultConfig(__dirname);
// The environment is compiled in, so builds for two environments must not share cached files.
config.cacheVersion = `${config.cacheVersion ?? ''} ${environment}`;
config.resolver.assetExts.push('woff2');
module.exports = config;
